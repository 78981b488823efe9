import { createHash } from 'node:crypto';
import { Later, type Services } from '../core/http';
import type { Order, World } from '../core/world';
import { deliverOrder } from '../features/purchases/handlers';

/** Values stand in a notice as they are, and are signed as they stand. */
const readFields = (text: string) =>
  new Map(
    text.split('&').map((pair): [string, string] => {
      const end = pair.indexOf('=');
      return [pair.slice(0, end), pair.slice(end + 1)];
    }),
  );

const isSigned = (text: string, signature: string, key: string) =>
  createHash('md5')
    .update(text + key)
    .digest('hex') === signature;

/** The order's number and the product stand last; a user's id before them may hold any text. */
const findOrder = ({ orders }: World, fields: ReadonlyMap<string, string>): Order | undefined => {
  const [payItemId, orderId = ''] = fields.get('custominfo')?.split('-').slice(-2) ?? [];
  const order = orders.get(orderId);
  return order && String(order.payItemId) === payItemId && String(order.money) === fields.get('money') ? order : undefined;
};

/** The payment service tells of a payment here. Only a server with a key, which is one for tests, believes it. */
export const notices: Services = {
  'POST /payServer/channel/pravel/pay': (server, { body }) => {
    const [text = '', signature = ''] = body.split('&sign=');
    const fields = readFields(text);
    const isGood = server.noticeKey && isSigned(text, signature, server.noticeKey) && fields.get('success') === '1';
    const order = isGood ? findOrder(server.world, fields) : undefined;
    if (!order) {
      server.log('a payment notice was refused');
      return 'refused';
    }
    deliverOrder(server, order);
    // Without a success the service tells of it again.
    return new Later(answer => server.world.secure(isKept => answer(() => (isKept ? 'success' : 'not saved yet'))));
  },
};
