/*
 * Keeps a tree of PixiJS views in step with the tree of nodes and renders it to the page's canvas.
 * The constructor ties size, touches, fonts and a restored graphics card to the screen. Each draw
 * brings the changed nodes up to date, then renders if there were changes or #stale is set. A view
 * is made when its node first comes under a shown parent, and stays in node.drawn until the node
 * is destroyed. Texts are drawn for one pixel scale, so a resize or a newly loaded font draws them
 * again. Typing goes through a separate editor, of which one is open at a time.
 */
import { Texture as PixiTexture, WebGLRenderer } from 'pixi.js';
import { PageCanvas } from './drawing/canvas';
import { Editor } from './drawing/editor';
import { PictureFiles } from './drawing/files';
import { cutRects, frameRect, pictureRects } from './drawing/rects';
import { Writings } from './drawing/texts';
import { Piece, View } from './drawing/view';
import { Change, type Content, type Node, type Rect, type Texture } from './node';
import { guard } from './report';
import type { Screen, TextEdit, Touch } from './screen';
import { host } from './stage';

type ContentOf<K extends Content['kind']> = Extract<Content, { kind: K }>;

/**
 * Swaps the red and the blue byte: 0xff8000 becomes 0x0080ff. The pieces take their tint in this
 * order, whereas a view's tint in #apply gets the node's colour as it is. The colour must fit in
 * 24 bits, for the last shift masks nothing.
 */
const blueFirst = (color: number): number => ((color & 0xff) << 16) | (color & 0xff00) | (color >> 16);

/** A white disc, cut in four by a thin cross: from it come all round corners. */
const discSize = 128;
const crossSize = 2;
const drawDisc = (): Texture => {
  const size = discSize + crossSize;
  const canvas = document.createElement('canvas');
  canvas.width = size;
  canvas.height = size;
  const context = canvas.getContext('2d');
  if (!context) throw new Error('The browser has no canvas to draw on.');
  context.strokeStyle = '#fff';
  // The round line around the cross covers all of it.
  context.lineJoin = 'round';
  context.lineWidth = discSize;
  // The line reaches 64 pixels to either side of this 2 by 2 square, so it fills the canvas from 0
  // to 130 and rounds its corners with a radius of 64.
  context.strokeRect(discSize / 2, discSize / 2, crossSize, crossSize);
  return { file: 'disc', width: size, height: size, source: canvas };
};

/** So many frames without the graphics card, about five seconds, are enough. */
const longestLoss = 300;

/** Draws the nodes with PixiJS: one object a node, looked at only when the node has changed. */
export class PixiScreen implements Screen {
  onTouch: (touch: Touch) => void = () => {};
  onWheel: (x: number, y: number, delta: number) => void = () => {};
  readonly safeArea: Rect;
  readonly #canvas: PageCanvas;
  readonly #renderer: WebGLRenderer;
  readonly #writings: Writings;
  readonly #files: PictureFiles;
  readonly #disc = drawDisc();
  /** Turns units of the design into pixels. */
  readonly #stage = new View();
  #root: Node | null = null;
  #editor: Editor | null = null;
  /** Something besides the nodes has changed: the size, a font, the graphics card. */
  #stale = true;
  /** For how many frames the player has seen nothing. */
  #lostFrames = 0;

  private constructor(canvas: PageCanvas, renderer: WebGLRenderer) {
    this.#canvas = canvas;
    this.#renderer = renderer;
    this.#writings = new Writings(renderer);
    this.safeArea = canvas.safeArea;
    canvas.onResize = () => this.#resize();
    // Needs the canvas, the renderer and the writings, which are set above. There is no root yet,
    // so no text is drawn and #files may still be missing.
    this.#resize();
    canvas.listen(
      touch => {
        // The open field is closed before the touch is passed on.
        if (touch.phase === 'begin') this.#editor?.close();
        guard(() => this.onTouch(touch));
      },
      (x, y, delta) => guard(() => this.onWheel(x, y, delta)),
    );
    const redraw = (): void => {
      this.#stale = true;
    };
    this.#files = new PictureFiles(renderer, redraw);
    // The nodes know nothing of the loss, so #stale has to ask for the next frame even if none of
    // them changes.
    canvas.element.addEventListener('webglcontextrestored', () => {
      this.#files.restore();
      this.#writings.restore();
      redraw();
    });
    document.fonts.addEventListener('loadingdone', () => this.#writeAnew());
  }

  /**
   * The renderer starts asynchronously, which a constructor cannot wait for. So the constructor is
   * private, and it gets a renderer that is ready.
   */
  static async open(parent: HTMLElement = document.body): Promise<PixiScreen> {
    const canvas = new PageCanvas(parent);
    const renderer = new WebGLRenderer();
    await renderer.init({
      canvas: canvas.element,
      width: canvas.pixelWidth,
      height: canvas.pixelHeight,
      // The colour of the page: what shows beside a notch.
      backgroundColor: 0x16242e,
      antialias: false,
      skipExtensionImports: true,
      gcActive: false,
    });
    return new PixiScreen(canvas, renderer);
  }

  get width(): number {
    return this.#canvas.width;
  }
  get height(): number {
    return this.#canvas.height;
  }

  draw(root: Node, changes: readonly Node[]): void {
    this.#files.turn();
    // Comes before the check for a lost card: changes made meanwhile still reach the views, and
    // the first frame after the loss shows them.
    for (const node of changes) this.#update(node);
    if (root !== this.#root) {
      this.#root = root;
      this.#stage.removeChildren();
      this.#stage.addChild(this.#viewOf(root));
    }
    if (this.#renderer.context.isLost) {
      this.#awaitCard();
      return;
    }
    this.#lostFrames = 0;
    // What stands still stays on the canvas.
    if (changes.length === 0 && !this.#stale) return;
    this.#stale = false;
    this.#renderer.render(this.#stage);
  }

  /** Some phones never give the graphics card back to a page, but they do to a new one. */
  #awaitCard(): void {
    // Equal, not at least: a loss asks for one restart, at its 300th frame, and the frames after
    // it do not ask again. A frame with the card sets the count back to 0.
    if (++this.#lostFrames === longestLoss) host.restart();
  }

  prepare(texture: Texture): Promise<void> {
    return this.#files.prepare(texture);
  }

  release(texture: Texture): void {
    this.#files.release(texture);
  }

  edit(field: TextEdit): void {
    this.#editor?.close();
    const editor = new Editor(this.#canvas.element.parentElement ?? document.body, {
      ...field,
      onChange: text => guard(field.onChange, text),
      onEnd: text => {
        // An editor that ends after another has taken its place must not clear the new one. All
        // this comes before field.onEnd, so that a handler may open the next field at once without
        // having it undone here.
        if (this.#editor === editor) this.#editor = null;
        this.#canvas.endTyping();
        guard(field.onEnd, text);
      },
    });
    this.#editor = editor;
    this.#canvas.startTyping(field.place);
    editor.lay(this.#canvas);
    editor.focus();
  }

  endEdit(): void {
    this.#editor?.close();
  }

  #resize(): void {
    this.#renderer.resize(this.#canvas.pixelWidth, this.#canvas.pixelHeight);
    this.#stage.scale.set(this.#canvas.pixelScale);
    this.#editor?.lay(this.#canvas);
    // The scale has to be set before the texts are drawn again, or they would keep the old size in
    // pixels.
    this.#writings.scale = this.#canvas.pixelScale;
    this.#writeAnew();
  }

  /** Draws every text again: in another size, or in a font that has come. */
  #writeAnew(): void {
    // No node is marked as changed here, so without this the new texts would wait for some other
    // change to be rendered.
    this.#stale = true;
    this.#writings.forget();
    const visit = (node: Node): void => {
      if (node.drawn instanceof View && node.content?.kind === 'text') this.#showContent(node.drawn, node.content);
      for (const child of node.children) visit(child);
    };
    if (this.#root) visit(this.#root);
  }

  #update(node: Node): void {
    const view = node.drawn;
    if (node.destroyed) {
      node.changes = 0;
      node.drawn = null;
      if (view instanceof View) this.#free(view);
    } else if (view instanceof View) {
      this.#apply(node, view, node.changes);
    }
    // One that was never shown keeps its changes until a parent that is shown takes it in.
  }

  #viewOf(node: Node): View {
    if (node.drawn instanceof View) return node.drawn;
    const view = new View();
    view.node = node;
    // Has to be set before #apply: #spreadGray reads the view from the node, and the children,
    // whose views are made in there, look for that of their parent. All changes are applied,
    // whatever the node has gathered so far.
    node.drawn = view;
    this.#apply(node, view, Change.all);
    return view;
  }

  /**
   * The clip comes before the children, because the cutter takes the first place in the view and
   * #arrange counts from behind it.
   */
  #apply(node: Node, view: View, changes: number): void {
    node.changes = 0;
    if (changes & Change.place) {
      view.position.set(node.x, node.y);
      view.scale.set(node.scaleX, node.scaleY);
      view.pivot.set(node.pivotX, node.pivotY);
      view.angle = node.rotation;
    }
    if (changes & Change.look) {
      view.visible = node.visible;
      view.alpha = node.alpha;
      if (view.tint !== node.color) view.tint = node.color;
      this.#spreadGray(node, node.parent?.drawn instanceof View && node.parent.drawn.gray);
    }
    if (changes & Change.content) this.#showContent(view, node.content);
    if (changes & Change.clip) this.#cut(view, node.clip, node.hole);
    if (changes & Change.children) this.#arrange(view, node);
  }

  #spreadGray(node: Node, above: boolean): void {
    const view = node.drawn;
    const gray = above || node.gray;
    // Where the view's gray stays as it was, the branch below needs no visit. If a gray panel gets
    // its colour back, a button in it that is gray itself stops the walk and stays gray with all
    // it holds.
    if (!(view instanceof View) || view.gray === gray) return;
    view.gray = gray;
    for (const child of node.children) this.#spreadGray(child, gray);
  }

  #arrange(view: View, node: Node): void {
    // Goes through a copy, since removing a child changes the list. Views whose node now has
    // another parent leave, but the cutter, which belongs to no child node, stays.
    for (const child of view.children.slice())
      if (child instanceof View && child !== view.cutter && child.node?.parent !== node) view.removeChild(child);
    const first = view.cutter ? 1 : 0;
    for (const [index, child] of node.children.entries()) {
      const drawn = this.#viewOf(child);
      // Only a view in the wrong place is moved. If A, B, C shall become C, A, B, then C goes to
      // the front and the other two are already right. PixiJS refuses an index beyond the end,
      // hence the minimum.
      if (view.children[first + index] !== drawn) view.addChildAt(drawn, Math.min(first + index, view.children.length));
      this.#spreadGray(child, view.gray);
    }
  }

  /** Draws only inside one rectangle, and outside another. */
  #cut(view: View, clip: Rect | null, hole: Rect | null): void {
    if (!clip && !hole) {
      view.mask = null;
      view.cutter?.destroy();
      view.cutter = null;
      return;
    }
    if (!view.cutter) {
      view.cutter = new View();
      view.addChildAt(view.cutter, 0);
      view.mask = view.cutter;
    }
    view.cutter.showOne(PixiTexture.WHITE, cutRects(clip, hole));
  }

  #showContent(view: View, content: Content | null): void {
    const writing = view.writing;
    view.writing = null;
    if (!content) view.show([]);
    else if (content.kind === 'picture') view.showOne(this.#files.get(content.frame.texture), pictureRects(content));
    else if (content.kind === 'shape') this.#showShape(view, content);
    else this.#showText(view, content);
    // The old writing is given back last, when the new text has already got its own and the view
    // shows something else.
    if (writing) this.#writings.leave(writing);
  }

  #showShape(view: View, { width, height, radius, color, alpha }: ContentOf<'shape'>): void {
    // A corner is at most half of the shorter side: a shape of 100 by 40 with a radius of 30 gets
    // corners of 20.
    const corner = Math.min(radius, width / 2, height / 2);
    const piece =
      corner > 0 ? this.#showRound(view, width, height, corner) : view.showOne(PixiTexture.WHITE, [0, 0, width, height, 0, 0, 1, 1]);
    piece.tint = blueFirst(color);
    piece.alpha = alpha;
  }

  #showRound(view: View, width: number, height: number, corner: number): Piece {
    const { width: size } = this.#disc;
    // Scales the disc so that its round part is two corners wide. For a corner of 20 the whole
    // measures 40.625; the four slices of 20 leave 0.625 in the middle, which is the cross, and
    // only that is stretched to the shape's size.
    const around = (corner * 2 * size) / discSize;
    const frame = {
      texture: this.#disc,
      area: { x: 0, y: 0, width: size, height: size },
      width: around,
      height: around,
      trim: { x: 0, y: 0, width: around, height: around },
    };
    const slice = [corner, corner, corner, corner] as const;
    return view.showOne(this.#files.get(this.#disc), pictureRects({ kind: 'picture', frame, width, height, slice }));
  }

  #showText(view: View, content: ContentOf<'text'>): void {
    const writing = this.#writings.get(content);
    view.writing = writing ?? null;
    const letters = writing ? view.showOne(writing.texture, [...writing.rect, 0, 0, 1, 1]) : undefined;
    if (letters) letters.round = true;
    // Without pictures the letters are already shown. Otherwise the list is shown as a whole,
    // letters first; without a writing it holds the pictures alone.
    if (letters && content.pictures.length === 0) return;
    const pictures = content.pictures.map(({ frame, x, y, width, height, color }) => {
      const piece = new Piece(view, this.#files.get(frame.texture), frameRect(frame, x, y, width, height));
      piece.tint = blueFirst(color);
      return piece;
    });
    view.show(letters ? [letters, ...pictures] : pictures);
  }

  #free(view: View): void {
    if (view.writing) this.#writings.leave(view.writing);
    view.writing = null;
    // The view lets go of its mask before the cutter that serves as the mask is destroyed.
    view.mask = null;
    view.cutter?.destroy();
    view.destroy();
  }
}
