/*
 * Lays out a skill tip whose name and description are fixed.
 */
import { layout } from '../../kit/pieces';
import { skillTip } from './LyEliteTips.ui';

export default layout('CCommon', 'LyMonsTowerBuffTips', skillTip('逆水行舟', '每登上一层，攻击提升2%'));
