import type { Controller } from './Controller';
import type { ButtonData, ChildData, ComponentData, GearValue } from './data';
import { Events, GEvent } from './events';
import { GComponent } from './GComponent';
import { GLoader } from './GLoader';
import type { GearProperty } from './GObject';
import { GTextField } from './GTextField';
import type { Parts } from './parts';
import { sounds } from './sounds';
import { UIConfig } from './UIConfig';

/** A component to press. Its children `title` and `icon` (or `loader_icon`) show its text and picture. */
export class GButton<out P extends Parts = Parts> extends GComponent<P> {
  mode: ButtonData['mode'] = 'common';
  /** Address of its own click sound, "" for silence; the common sound when null. */
  sound: string | null = null;
  /** The page of its parent's controller that it stands for: the two change together. */
  page: ButtonData['page'] | null = null;
  #downScale = 1;
  #selected = false;
  #title = '';
  #icon = '';

  get title(): string {
    return this.#titleField?.text ?? this.#title;
  }
  set title(value: string | number) {
    this.#title = String(value ?? '');
    if (this.#titleField) this.#titleField.text = this.#title;
    this.noteGear('text');
  }
  get icon(): string {
    return this.#iconLoader?.url ?? this.#icon;
  }
  set icon(value: string | null) {
    this.#icon = value ?? '';
    if (this.#iconLoader) this.#iconLoader.url = this.#icon;
    this.noteGear('icon');
  }

  /** Setting it by code tells nobody; a touch tells `Events.STATUS_CHANGED`. */
  get selected(): boolean {
    return this.#selected;
  }
  set selected(value: boolean) {
    if (value === this.#selected) return;
    this.#selected = value;
    const face = this.getController('button');
    if (face) face.selectedIndex = value ? 1 : 0;
    const controller = this.page && this.parent?.getController(this.page.controller);
    if (value && this.page && controller) controller.selectedIndex = this.page.index;
  }

  override construct(data: ComponentData): void {
    super.construct(data);
    this.opaque = true;
    if (!data.button) return;
    this.mode = data.button.mode;
    this.sound = data.button.sound ?? null;
    this.#downScale = data.button.downScale ?? 1;
    this.page = data.button.page ?? null;
  }

  override setup(data: ChildData): void {
    super.setup(data);
    if (data.kind !== 'component') return;
    if (data.title !== undefined) this.title = data.title;
    if (data.icon !== undefined) this.icon = data.icon;
    if (data.selected) this.selected = true;
  }

  override pressed(down: boolean): boolean {
    if (!this.enabled) return false;
    this.press = down ? this.#downScale : 1;
    return true;
  }

  override pageTurned(controller: Controller): void {
    if (this.page?.controller === controller.name) this.selected = controller.selectedIndex === this.page.index;
  }

  override readGear(property: GearProperty): GearValue | undefined {
    if (property === 'text') return this.title;
    return property === 'icon' ? this.icon : super.readGear(property);
  }
  override writeGear(property: GearProperty, value: GearValue): void {
    if (property === 'text') this.title = String(value);
    else if (property === 'icon') this.icon = String(value);
    else super.writeGear(property, value);
  }

  protected override clicked(event: GEvent): void {
    if (event.answered) return;
    event.answered = true;
    sounds.play(this.sound ?? UIConfig.buttonSound);
    if (this.mode === 'common' || (this.mode === 'radio' && this.#selected)) return;
    this.selected = !this.#selected;
    this.emit(Events.STATUS_CHANGED, new GEvent(Events.STATUS_CHANGED, this, event.x, event.y));
  }

  get #titleField(): GTextField | undefined {
    const child = this.getChild('title');
    return child instanceof GTextField ? child : undefined;
  }
  get #iconLoader(): GLoader | undefined {
    const child = this.getChild('icon') ?? this.getChild('loader_icon');
    return child instanceof GLoader ? child : undefined;
  }
}
