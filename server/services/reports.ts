import type { Services } from '../core/http';

/** What the client reports of itself. Nothing is kept; script errors show in the log, where developers see them. */
export const reports: Services = {
  'POST /outerinterface/track.php': () => '',

  'POST /outerinterface/exception': ({ log }, { body }) => {
    const report: { readonly fileData?: unknown } = JSON.parse(body);
    const text = typeof report.fileData === 'string' ? Buffer.from(report.fileData, 'base64').toString() : '';
    log(`a client reports ${JSON.stringify(text.slice(0, 4000))}`);
    return '';
  },
};
