/** The clock of an animated surface. It counts frames, not seconds, and starts over before it loses precision. */
export class ShaderTimeNew {
  private time = 0;

  constructor(
    private readonly step = 0.01,
    private readonly max = 65535,
  ) {}

  /** The time of the next frame. */
  advance(): number {
    if (this.time > this.max) this.time = 0;
    this.time += this.step;
    return this.time;
  }
}
