/*
 * Puts the nominee's name into the question asked before deletion.
 */
import { format } from "@/base-models/formatters";
import { nomineeView } from "../nominee-view";
import { nls } from "./texts";

export default nomineeView((nomineeName) => format(nls.question, { nomineeName }));
