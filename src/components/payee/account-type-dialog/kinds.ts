import { mayOpen } from "@/framework/component";
import { optionsOf } from "@/framework/elements/api/display/options";
import { nls } from "./texts";

/** The kinds of payee that the user may add, by their forms. */
export const addableKinds = () => optionsOf(nls.payments.payee.kinds).filter(({ value }) => mayOpen(value));
