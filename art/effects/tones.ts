import type { Tones } from '../kit/types';

/** Three tones for every kind of power: the deep edge that reads on paper, the colour itself, the pale heart that reads on dark. */
export const tones: Readonly<
  Record<'water' | 'gold' | 'jade' | 'fire' | 'ice' | 'bolt' | 'poison' | 'wind' | 'rose' | 'gloom' | 'blood', Tones>
> = {
  water: ['#2f7d8c', '#86cbd0', '#f4fcf4'],
  gold: ['#cf8420', '#f6c552', '#fff6d2'],
  jade: ['#1f7360', '#62c9a6', '#efffe9'],
  fire: ['#c4361c', '#f78b2d', '#ffea9c'],
  ice: ['#3a86b4', '#9bdcf2', '#f5feff'],
  bolt: ['#5b50c9', '#ffd65c', '#fffbe0'],
  poison: ['#5a2f7c', '#9a5cc0', '#c9ee6a'],
  wind: ['#3c8d78', '#a4dcc4', '#fafff4'],
  rose: ['#c2506e', '#f5a3b0', '#fff1ee'],
  gloom: ['#3d4a55', '#8394a0', '#dfe7e6'],
  blood: ['#8f2b1b', '#df5138', '#ffdcc2'],
};
