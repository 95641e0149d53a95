import { observable } from "mobx";

/** How many calls the user waits for. Those whose caller shows that itself aren't counted. */
export const pendingCalls = observable.box(0);

let underWay = 0;
let updated = Date.now();

/** When the bank was last done with all that it was asked. */
export const lastUpdated = (): number => updated;

export async function pending<T>(call: Promise<T>, hidden = false): Promise<T> {
  const change = hidden ? 0 : 1;
  underWay++;
  pendingCalls.set(pendingCalls.get() + change);
  try {
    return await call;
  } finally {
    pendingCalls.set(pendingCalls.get() - change);
    if (--underWay === 0) updated = Date.now();
  }
}
