/*
 * Joins four tables of HTTP routes into one; for an equal key the later wins.
 */
import type { Services } from '../core/http';
import { documents } from './documents';
import { login } from './login';
import { notices } from './notices';
import { reports } from './reports';

export const allServices: Services = { ...documents, ...login, ...reports, ...notices };
