import type { Handlers } from '../core/handlers';
import { bag } from './bag';
import { chat } from './chat';
import { debug } from './debug';
import { events } from './events';
import { fishing } from './fishing';
import { guides } from './guides';
import { mails } from './mails';
import { mounts } from './mounts';
import { pond } from './pond';
import { profiles } from './profiles';
import { purchases } from './purchases';
import { refining } from './refining';
import { stages } from './stages';
import { stronger } from './stronger';
import { tasks } from './tasks';
import { tools } from './tools';
import { veins } from './veins';

/** Every feature's handlers. A request belongs to one feature. */
export const allHandlers: Handlers = {
  ...bag,
  ...chat,
  ...debug,
  ...events,
  ...fishing,
  ...guides,
  ...mails,
  ...mounts,
  ...pond,
  ...profiles,
  ...purchases,
  ...refining,
  ...stages,
  ...stronger,
  ...tasks,
  ...tools,
  ...veins,
};
