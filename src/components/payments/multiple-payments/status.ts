import { nls as confirmTexts } from "@/resources/nls/confirm-screen";
import { nls } from "./multiple-payments-status.texts";
import type { TransferOutcome } from "./ready-transfers";

const { status: texts } = nls;

/** Returns a transfer's status in words. It's only completed once the money was paid, not while it awaits approval or a later day. */
export function statusOf({ status, hasReceipt }: TransferOutcome): string {
  if (status >= 500) return confirmTexts.confirm.status.UNKNOWN;
  return status >= 400 ? texts.error : texts[hasReceipt ? 200 : 202];
}
