import type { Services } from '../core/http';
export const notices: Services = {};
