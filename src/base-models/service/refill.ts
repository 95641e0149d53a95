import { getInstance } from "@/base-models/platform";
import { addressOfRequest } from "./address";
import { receive } from "./answer";
import { pending } from "./pending";
import { askBank } from "./reply";
import { state } from "./state";
import { takeTokens } from "./tokens";

const supply = 15;
/** Enough tokens for everything that a home page reads. */
export const firstSupply = 2 * supply;
const spare = 3;

/** Takes tokens for calls that are about to be sent, and requests new ones in advance. Waits for these only if there are too few. */
export async function tokensFor(calls: number): Promise<string[]> {
  if (calls > supply) await getMany(calls);
  else getAhead(calls);
  while (state.tokens.length < calls && state.refills.size) await Promise.all(state.refills);
  return state.tokens.splice(-calls);
}

/** Gets a page's first tokens, unless the login before it has left some. The page's calls wait for them. */
export async function getFirstTokens(): Promise<void> {
  if (takeTokens()) return;
  getAhead(1, firstSupply);
  await Promise.all(state.refills);
}

function getAhead(calls: number, wanted = supply): void {
  for (let call = 0; call < calls && state.nonceEnabled && !state.stopped; call++) {
    state.counted++;
    const low = state.tokens.length - state.counted < spare;
    if (!low || (state.refills.size && state.counted < supply)) continue;
    state.counted = 0;
    const refilled = refillNonces(wanted).finally(() => state.refills.delete(refilled));
    state.refills.add(refilled);
  }
}

/**
 * A large batch needs the tokens for all its parts at once. This requests the missing ones, until there are enough or the server sends no
 * more.
 */
async function getMany(calls: number): Promise<void> {
  for (let before = -1; state.nonceEnabled && !state.stopped && before < state.tokens.length; ) {
    before = state.tokens.length;
    const missing = calls + spare - before;
    if (missing <= 0) return;
    await refillNonces(missing);
  }
}

async function refillNonces(count = supply): Promise<void> {
  const platform = await getInstance();
  const headers = { "Content-Type": "application/json", "x-noncecount": `${count}` };
  platform.callBehaviour("addHeader", headers);
  const address = platform.callBehaviour("getServerURL") + addressOfRequest({ url: "session/nonce" });
  const reply = await pending(askBank(address, { method: "POST", headers }));
  // The calls that wait for the tokens report a failure themselves. Only the end of the session is reported here, as they are no longer
  // sent after that.
  receive(reply, { showMessage: reply.status === 419 });
}
