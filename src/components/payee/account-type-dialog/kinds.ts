import { optionsOf } from "@/framework/elements/api/display/options";
import { canOpen } from "@/framework/elements/api/links/offered";
import { nls } from "./texts";

const { kinds, hints } = nls.payments.payee;

/** Returns the types of payee that the user may add, as options. Each value is the name of a form. */
export const addableKinds = () =>
  optionsOf(kinds)
    .filter(({ value }) => canOpen(value))
    .map((kind) => ({ ...kind, hint: kind.value === "peer-to-peer-payee" ? undefined : hints[kind.value] }));
