/*
 * Creates the nominee view with the question that precedes deleting the nomination.
 */
import { nomineeView } from "@/components/nominee/nominee-view";
import { nls } from "./texts";

export default nomineeView(() => nls.question);
