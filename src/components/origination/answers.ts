import { nls } from "@/resources/nls/origination-generic";

/** How the review says an answer; nothing where none was given. */
export const yesOrNo = (answer: boolean | null | undefined): string | null =>
  answer == null ? null : answer ? nls.common.yes : nls.common.no;
