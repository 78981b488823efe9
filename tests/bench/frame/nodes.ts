/** The scene as the game draws it: nodes, and skeletons that work out their own parts. */
import { createBrowserHost } from '../../../src/engine/browser';
import { frame as loop } from '../../../src/engine/frame';
import { Node } from '../../../src/engine/node';
import { PixiScreen } from '../../../src/engine/PixiScreen';
import { canvas, openStage } from '../../../src/engine/stage';
import { circle, type Figure, moving, type Place, startMoving, texts } from './motion';

/**
 * Two ways to run one frame. move first puts everything where it belongs at that step; stand
 * changes nothing, which leaves the cost of a scene at rest.
 */
export interface NodeScene {
  move(step: number): void;
  stand(): void;
}

export const startNodes = async (figures: readonly Figure[]): Promise<NodeScene> => {
  // The stage is opened first, since everything below is hung into its canvas.
  openStage(createBrowserHost(), await PixiScreen.open());
  const movers: ((step: number) => void)[] = [];
  const circling = (node: Node, places: readonly Place[]): void => {
    canvas.addChild(node);
    movers.push(step => {
      const [x, y, turn] = places[step] ?? [0, 0, 0];
      node.x = x;
      node.y = y;
      node.rotation = turn;
    });
  };
  for (const { frame, places } of moving) {
    const node = new Node();
    node.content = { kind: 'picture', frame, width: frame.width, height: frame.height };
    circling(node, places);
  }
  for (let index = 0; index < texts; index++) {
    const node = new Node();
    const run = {
      text: `第${index}行`,
      x: 0,
      y: 22,
      width: 80,
      font: 'sans-serif',
      size: 22,
      bold: false,
      italic: false,
      underline: false,
    };
    // The text is set once and only its node moves, to match the labels painted beforehand on the
    // bare side.
    const runs = [{ ...run, color: 0, letterSpacing: 0, stroke: 0, strokeColor: 0 }];
    node.content = { kind: 'text', width: 100, height: 30, runs, pictures: [] };
    circling(node, circle(index));
  }
  // Skeletons join the canvas as their pictures get decoded, so the stacking may differ from the
  // order of figures.
  const skeletons = await Promise.all(
    figures.map(async ({ data, x, y, decode }) => {
      const skeleton = startMoving(data, await decode());
      Object.assign(skeleton.node, { x, y });
      canvas.addChild(skeleton.node);
      return skeleton;
    }),
  );
  // At 0 the skeletons keep their pose although the loop still runs. The value stays until it is
  // set again, which is why move puts it back to 1 each time.
  const pace = (timeScale: number): void => {
    for (const skeleton of skeletons) skeleton.timeScale = timeScale;
  };
  return {
    move(step) {
      pace(1);
      for (const move of movers) move(step);
      // Pictures and texts have been placed by step; the skeletons are not among the movers and
      // advance with the loop.
      loop.step();
    },
    stand() {
      pace(0);
      loop.step();
    },
  };
};
