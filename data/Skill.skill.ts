import { type Formula, range, textOf } from '../tools/tables/formula';

/** The souls of pets add their own strength, 0 to 5, to a skill's steps. */
const strengthsOf = (id: string) => (/^1[45]/.test(id) ? range(0, 5) : [0]);

/** Skills that grow: each number in the text has a value at the first step and a growth a step, "70+15". */
const skills: Formula = read =>
  read('Server.skill').flatMap(({ id, name, name_img, effectShow, buffID, desc, numbers, steps }) => {
    const growths = numbers.split(' ').map(number => number.split('+').map(Number));
    const describe = (rise: number) =>
      desc.replace(/\{(\d)\}/g, (_, place) => {
        const [first = 0, growth = 0] = growths[Number(place)] ?? [];
        return textOf(first + growth * rise);
      });
    return strengthsOf(id).flatMap(strength =>
      range(0, Number(steps) - 1).map(step => {
        const text = describe(step + 2 * strength);
        return { id: Number(id) + 10 * strength + step, name, name_img, effectShow, desc: text, desc2: text, buffID };
      }),
    );
  });
export default skills;
