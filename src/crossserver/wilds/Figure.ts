import { stringFormat } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import { GLoader3D } from '../../kit/GLoader3D';
import type { Point } from '../../kit/GObject';
import type { PartsOf } from '../../kit/parts';
import { UIPackage } from '../../kit/UIPackage';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { flyNumber } from '../../shared/ui/flyingNumber';
import { LocaleData } from '../../state/LocaleData';
import type { enemyFigure } from './cells.ui';
import { Glide } from './Glide';
import { texts } from './wilds';

export const effects = { blade: 'jm_bahuang_daoguang', hit: 'jm_bahuang_shouji', death: 'jm_bahuang_siwan' } as const;

interface Look {
  readonly name: string;
  readonly icon: string;
  /** Around the head. */
  readonly frame?: string;
  readonly life: number;
  readonly fullLife: number;
  /** 1 for players. */
  readonly scale?: number;
  /** One of many: drawn smaller. */
  readonly isLesser?: boolean;
}

/** Somebody on the battlefield: a head with his life below it. */
export class Figure {
  readonly panel: GComponent<PartsOf<typeof enemyFigure>>;
  /** The player and his clan strike in another colour than everybody else. */
  readonly isFriend: boolean;
  readonly glide: Glide;

  constructor(kind: 'group_player' | 'group_player_friend' | 'group_player_enemy', place: Point, fastest: number, pause: number) {
    this.panel = UIPackage.createObject<typeof enemyFigure>('LyConquestSeek', kind);
    this.panel.touchable = false;
    this.panel.setPivot(0.5, 0.5, true);
    this.isFriend = kind !== 'group_player_enemy';
    this.glide = new Glide(place, fastest, pause);
  }

  dress({ name, icon, frame = '', life, fullLife, scale = 1, isLesser = false }: Look): void {
    const { kind, label_name, img_icon, img_iconFrame, bar_hp } = this.panel.parts;
    kind.selectedIndex = isLesser ? 1 : 0;
    label_name.text = name;
    // However large he is, his name is written like everybody's.
    label_name.setScale(1 / Math.max(1, scale));
    img_icon.url = icon;
    img_iconFrame.url = frame;
    bar_hp.max = fullLife;
    bar_hp.value = life;
    this.panel.setScale(scale);
  }

  set life(value: number) {
    this.panel.parts.bar_hp.value = value;
  }

  /** What his head is worth, after so many defeats in a row. */
  showPrice(streak: number): void {
    const { group_money, label_money } = this.panel.parts;
    group_money.visible = streak > 0;
    const price = streak > 0 ? LocaleData.getConquestContinuityNoticeByNum(streak) : undefined;
    label_money.text = stringFormat(texts.STR28, [price?.integral ?? '']);
  }

  /** Plays an effect in its middle once, turned by so many degrees. Whatever becomes of its files, it ends and tells so. */
  play(effect: string, { isFriend = this.isFriend, turn = 0 } = {}, done?: () => void): void {
    const loader = this.panel.addChild(new GLoader3D());
    loader.setSize(2, 2);
    loader.setPivot(0.5, 0.5, true);
    loader.setPosition(this.panel.width / 2, this.panel.height / 2);
    loader.rotation = turn;
    loader.touchable = false;
    const end = () => {
      loader.dispose();
      done?.();
    };
    new SpinePlayer().loadSpine(player => player.playAnimation(isFriend ? 'Stand' : 'Stand2', false, 0, null, end), loader, effect);
  }

  fly(text: string | number, font: 'damage' | 'cure', done?: () => void): void {
    flyNumber(this.panel, text, font, done);
  }

  /** Falls where it stands, and is gone afterwards. */
  fall(): void {
    this.life = 0;
    this.play(effects.death, {}, () => this.panel.dispose());
  }
}
