/*
 * Fetches files that aren't JSON: documents, which the platform saves or shows, and images, which
 * become object URLs. A document passes through the second-factor step, takes one token and goes
 * to the platform, whose failure is reworded, reported and thrown as a failed call. An image takes
 * the ordinary request path.
 */
import { getInstance } from "@/base-models/platform";
import type { Answer, FailedCall, Request } from "@/base-models/request";
import { type AddressValues, addressOfRequest } from "./address";
import { receive } from "./answer";
import { headersOf } from "./headers";
import { waitIfLeaving } from "./leaving";
import { pending } from "./pending";
import { tokensFor } from "./refill";
import { asFailedCall, explained, notSent, readContent } from "./reply";
import { sendRequest, withSecondFactor } from "./send";
import { state } from "./state";

/** Has the platform save or show one of the bank's documents. */
export const downloadDocument = (request: Request, values?: AddressValues): Promise<void> =>
  withSecondFactor(request, values, async (once) => {
    const platform = await getInstance();
    const [token] = await tokensFor(1);
    // The page may have been left during the two waits above, and no call may start after that.
    if (state.stopped) throw notSent();
    const path = addressOfRequest(once, values);
    // The platform gets the token as an argument of its own, so the headers are made without one.
    const headers = headersOf(once, path, platform, undefined);
    const file = { url: platform.callBehaviour("getServerURL") + path, type: once.type, data: once.data, headers };
    // A promise keeps its first result. If the platform reports a failure through `settle`, the
    // later `settle(undefined)` changes nothing.
    const saved = new Promise<FailedCall | undefined>((settle, fail) =>
      platform.callBehaviour("downloadFile", file, token, settle).then(() => settle(undefined), fail),
    );
    const failed = await pending(saved, once.selfLoader);
    if (!failed) return;
    // Without a status there was no response, perhaps because the page is closing. In that case
    // this never resolves and nothing is reported.
    if (!failed.status) await waitIfLeaving();
    // The platform doesn't remove empty values.
    const record = readContent(JSON.stringify(failed.responseJSON ?? {})) as FailedCall["responseJSON"];
    const { responseJSON } = explained(failed.status, record, failed.status ? "failed" : "noConnection");
    const reply = asFailedCall({ ...failed, outcome: "refused", responseJSON });
    receive(reply, once);
    throw reply;
  });

/** Reads an image and returns an address that shows it. The request's `element` gets that address, too. */
export async function showImage(request: Request, values?: AddressValues): Promise<string> {
  const { element, sourceAttribute } = request;
  // These members come last so that they override the caller's.
  const own = { ...request, type: "GET", dataType: "blob", showMessage: false, selfLoader: true } as const;
  const { blob } = (await sendRequest(own, values)) as Answer<{ blob: Blob }>;
  const address = URL.createObjectURL(blob);
  if (sourceAttribute) element?.setAttribute(sourceAttribute, address);
  return address;
}
