export { showRanked } from '../foundation/ui/board';
