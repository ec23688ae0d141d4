/** A refusal that the other side gets as a failed answer. */
export class PortError extends Error {
  constructor(
    readonly code: string,
    message: string,
  ) {
    super(message);
  }
}

export type Answerer = (channel: string, method: string, argument: unknown) => unknown;

interface PendingCall {
  resolve(result: unknown): void;
  reject(error: PortError): void;
}

/** The host's end of the port: calls in both directions, as JSON text. */
export class Port {
  #pendingCalls = new Map<number, PendingCall>();
  #lastId = 0;

  constructor(
    private readonly port: MessagePort,
    private readonly answerer: Answerer,
  ) {
    port.onmessage = (event) => this.#receive(event.data);
  }

  /**
   * The promise stays open until `#receive` gets an answer with the same id or `close` rejects it.
   * Ids count up from 1 within a port, so two waiting calls cannot share one.
   */
  call(channel: string, method: string, argument: unknown = null): Promise<unknown> {
    const id = ++this.#lastId;
    return new Promise((resolve, reject) => {
      this.#pendingCalls.set(id, { resolve, reject });
      this.#post({ id, channel, method, argument });
    });
  }

  /** The module behind the port is gone: what still waits for it ends, late answers go nowhere. */
  close(): void {
    this.port.close();
    for (const call of this.#pendingCalls.values()) call.reject(new PortError("closed", "the module was loaded anew"));
    this.#pendingCalls.clear();
  }

  #post(message: object): void {
    this.port.postMessage(JSON.stringify(message));
  }

  #receive(text: string): void {
    const { id, channel, method, argument = null, result = null, error } = JSON.parse(text);
    // Calls and answers can both carry an id, so the channel decides: with one it is a call from
    // the other side, without one an answer to a call made here.
    if (channel !== undefined) {
      void this.#answer(id, channel, method, argument);
      return;
    }
    const call = this.#pendingCalls.get(id);
    // Taken out before it settles, so a second answer with this id finds nothing and the `?.`
    // below drops it.
    this.#pendingCalls.delete(id);
    if (error) call?.reject(new PortError(error.code, error.message));
    else call?.resolve(result);
  }

  async #answer(id: number | undefined, channel: string, method: string, argument: unknown): Promise<void> {
    let answer: object;
    try {
      // Awaiting inside the `try` catches a throw and a rejected promise alike. JSON would leave
      // out an undefined result, hence null.
      answer = { result: (await this.answerer(channel, method, argument)) ?? null };
    } catch (error) {
      const code = error instanceof PortError ? error.code : "error";
      answer = { error: { code, message: error instanceof Error ? error.message : String(error) } };
    }
    // A call without an id still runs the answerer, but neither its result nor its error is sent
    // back.
    if (id !== undefined) this.#post({ id, ...answer });
  }
}
