/** What a pool needs of a figure; every Pixi container has it. */
export interface Poolable {
  removeFromParent(): void;
  destroy(options: { children: boolean }): void;
}

/** Keeps finished figures of one kind for reuse. Whoever draws that kind owns the pool, and clears it when done. */
export class NodePoolsManager<Node extends Poolable> {
  /** A set, so that a figure given back twice is not handed to two users. */
  private readonly waiting = new Set<Node>();

  constructor(private readonly create: () => Node) {}

  get size(): number {
    return this.waiting.size;
  }

  /** A waiting figure, as its last user left it, or else a new one. */
  get(): Node {
    const [node = this.create()] = this.waiting;
    this.waiting.delete(node);
    return node;
  }

  put(node: Node): void {
    node.removeFromParent();
    this.waiting.add(node);
  }

  clear(): void {
    for (const node of this.waiting) node.destroy({ children: true });
    this.waiting.clear();
  }
}
