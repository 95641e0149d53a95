import { makeObservable, observable, observableRef } from "mobx";
import { FailedCall } from "@/framework/base-models/request";
import { forgetFailures } from "@/framework/base-models/service-base";

/** What is read from the bank: on its way, there, or failed. */
export class Reading<T, Args extends unknown[] = []> {
  value: T | undefined = undefined;
  busy = false;
  failed = false;
  private latest: Args | null = null;

  constructor(private readonly call: (...args: Args) => Promise<T>) {
    makeObservable(this, { value: observableRef, busy: observable, failed: observable });
  }

  /** Reads, anew too. What was there stays until the answer has come; an answer that is overtaken by a later read is dropped. */
  read = async (...args: Args): Promise<void> => {
    this.latest = args;
    this.busy = true;
    this.failed = false;
    try {
      const value = await this.call(...args);
      if (this.latest === args) this.value = value;
    } catch (error) {
      if (this.latest === args) this.failed = true;
      if (!(error instanceof FailedCall)) throw error; // the user has read the server's message already
    } finally {
      if (this.latest === args) this.busy = false;
    }
  };

  retry = (): void => {
    forgetFailures();
    if (this.latest) this.read(...this.latest);
  };

  /** Forgets what was read, and what is still on its way. */
  clear = (): void => {
    this.latest = null;
    this.value = undefined;
    this.busy = false;
    this.failed = false;
  };
}

export const reading = <T, Args extends unknown[] = []>(call: (...args: Args) => Promise<T>): Reading<T, Args> => new Reading(call);
