import { nls as confirmTexts } from "@/resources/nls/confirm-screen";
import { nls } from "../multiple-sweep-in-instruction-status.texts";
import type { SweepInStatus } from "./view-model";

const { status: outcomes } = nls;

/** Returns the text for the outcome of a link. */
export function outcomeOf({ status }: SweepInStatus): string {
  if (status >= 500) return confirmTexts.confirm.status.UNKNOWN;
  return status >= 400 ? outcomes.error : status === 202 ? outcomes[202] : outcomes[200];
}
