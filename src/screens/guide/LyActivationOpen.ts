/*
 * Fills a panel with the icon, title and text of the system it is given, and hands over to
 * GuideManager when the button is tapped.
 */
import type { ActivationSys } from '#generated/tables';
import { playCommonGroupAni } from '../../shared/ui/animations';
import { ViewLayer } from '../../shared/ViewLayer';
import { GuideManager } from './GuideManager';
import type ui from './LyActivationOpen.ui';

/** Announces a system that has just opened. Whoever goes on is led there. */
export class LyActivationOpen extends ViewLayer<typeof ui> {
  onViewCreate({ openSysItem }: { readonly openSysItem: ActivationSys }): void {
    const { id, icon, info, desc, guideId } = openSysItem;
    const { group_activationOpen } = this.parts;
    const { img_icon, img_title, label_dec, btn_close } = group_activationOpen.parts;
    playCommonGroupAni(group_activationOpen);
    img_icon.url = `ui://CCommon/${icon}`;
    img_title.url = `ui://CCommon/word_${id}`;
    label_dec.text = info;
    btn_close.onClick(() => {
      // Starting before closing means that guideData is already set when the next screen comes to
      // the front. A desc of one character without a guideId starts nothing.
      if (desc.length > 1 || guideId) GuideManager.startGuide({ isForce: true, openSysId: id, guideDetail: desc, guideType: guideId });
      this.close();
    });
  }
}
