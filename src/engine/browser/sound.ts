import type { AudioClip, AudioOutput, AudioSource } from '../host';

/** Browsers stay silent until the player has touched the page, and the game is silent while nobody looks at it. */
class Speaker {
  #context: AudioContext | undefined;

  constructor() {
    for (const event of ['pointerup', 'touchend', 'keydown', 'visibilitychange']) document.addEventListener(event, () => this.#wake());
  }

  get context(): AudioContext {
    this.#context ??= new AudioContext();
    return this.#context;
  }

  #wake(): void {
    const context = this.#context;
    if (!context) return;
    if (document.hidden) void context.suspend();
    else if (context.state !== 'running') void context.resume().catch(() => undefined);
  }
}

/** Where a piece of music returns to and from where, in seconds: the build writes it at the head of the file, with its samples a second. */
const loops = new WeakMap<AudioBuffer, { readonly loopStart: number; readonly loopEnd: number }>();
const readLoop = (bytes: Uint8Array) => {
  const head = String.fromCharCode(...bytes.subarray(0, 64));
  const [loopStart, loopEnd, rate] = /^ID3.*LOOP\0([\d.]+) ([\d.]+) (\d+)/s.exec(head)?.slice(1).map(Number) ?? [];
  return loopStart && loopEnd && rate ? { loopStart, loopEnd, rate } : undefined;
};
const usualRate = 44_100;

/** Encoders put a little silence before an effect. Here it begins, in seconds: a blow is heard when it is seen. */
const starts = new WeakMap<AudioBuffer, number>();
const mostSilence = 0.034;
const beforeFirst = 0.003;
const startOf = (sound: AudioBuffer): number => {
  const samples = sound.getChannelData(0);
  const peak = samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0);
  const first = samples.findIndex(sample => Math.abs(sample) > peak / 10) / sound.sampleRate;
  return Math.min(mostSilence, Math.max(0, first - beforeFirst));
};

/** Music that is cut in mid-wave clicks: so many seconds it comes and goes. */
const fade = 0.2;
const fadeTo = (volume: number, { gain, context }: GainNode): void => {
  gain.setTargetAtTime(volume, context.currentTime, fade / 5);
};

class Source implements AudioSource {
  readonly #speaker: Speaker;
  readonly #gain: GainNode;
  #clip: AudioClip | null = null;
  #node: AudioBufferSourceNode | null = null;
  #fader: GainNode | null = null;
  #loop = false;
  /** Seconds into the clip, and when it was there. */
  #place = 0;
  #since = 0;

  constructor(speaker: Speaker) {
    this.#speaker = speaker;
    this.#gain = speaker.context.createGain();
    this.#gain.connect(speaker.context.destination);
  }

  get clip(): AudioClip | null {
    return this.#clip;
  }
  set clip(clip: AudioClip | null) {
    this.stop();
    this.#clip = clip;
  }
  get loop(): boolean {
    return this.#loop;
  }
  set loop(loop: boolean) {
    this.#loop = loop;
    if (this.#node) this.#node.loop = loop;
  }
  get volume(): number {
    return this.#gain.gain.value;
  }
  set volume(volume: number) {
    this.#gain.gain.value = volume;
  }
  get playing(): boolean {
    return this.#node !== null;
  }

  /** Before the first touch it waits at its beginning, and starts by itself when it may. */
  play(): void {
    const buffer = this.#clip?.source;
    if (this.#node || !(buffer instanceof AudioBuffer)) return;
    const { context } = this.#speaker;
    const node = new AudioBufferSourceNode(context, { buffer, loop: this.#loop, ...loops.get(buffer) });
    const fader = new GainNode(context, { gain: 0 });
    node.connect(fader).connect(this.#gain);
    fadeTo(1, fader);
    node.addEventListener('ended', () => {
      if (this.#node === node) this.stop();
    });
    node.start(0, this.#place);
    this.#since = context.currentTime;
    this.#node = node;
    this.#fader = fader;
  }

  pause(): void {
    if (!this.#node) return;
    const { loopStart, loopEnd } = this.#node;
    const end = loopEnd || this.#clip?.duration || 1;
    const played = this.#place + this.#speaker.context.currentTime - this.#since;
    // Stopping forgets it.
    this.stop();
    this.#place = played < end ? played : loopStart + ((played - loopStart) % (end - loopStart));
  }

  stop(): void {
    const node = this.#node;
    this.#node = null;
    this.#place = 0;
    if (this.#fader) fadeTo(0, this.#fader);
    node?.stop(this.#speaker.context.currentTime + fade);
  }

  /** Dropped while the browser is silent: it would come late, with all others at once. */
  playOneShot(clip: AudioClip, volume: number): void {
    const { context } = this.#speaker;
    if (context.state !== 'running' || !(clip.source instanceof AudioBuffer)) return;
    const node = new AudioBufferSourceNode(context, { buffer: clip.source });
    node.connect(new GainNode(context, { gain: volume })).connect(context.destination);
    node.start(0, starts.get(clip.source));
  }

  destroy(): void {
    this.clip = null;
  }
}

export const createAudio = (): AudioOutput => {
  const speaker = new Speaker();
  return {
    async decode(file, bytes) {
      const loop = readLoop(bytes);
      // Decoding needs no speaker, so it works before the first touch without a complaint. At a higher rate music would only be larger.
      const source = await new OfflineAudioContext(2, 1, loop?.rate ?? usualRate).decodeAudioData(bytes.slice().buffer);
      if (loop) loops.set(source, loop);
      else starts.set(source, startOf(source));
      return { file, duration: source.duration, source };
    },
    createSource: () => new Source(speaker),
  };
};
