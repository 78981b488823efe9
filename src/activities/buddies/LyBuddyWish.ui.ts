/** What the present blessing does. */
import { cover, layout, message, over, picture, prose, subject } from '../../kit/pieces';

/**
 * Both labels are declared empty because the view fills them; the picture is the same for
 * whichever blessing is shown.
 */
export default layout(
  'LyEliteMonster',
  'LyBuddyWish',
  over(
    { btn_back: cover() },
    {
      group_main: message({ label_title: subject('', { sample: '杏花' }) }, picture('gifts_flower_5', { size: 150 }), {
        label_desc: prose('', { size: 28, align: 'center', sample: '领取派遣积分时，多得5%。' }),
      }),
    },
  ),
);
