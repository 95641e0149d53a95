import { format } from "@/base-models/formatters";
import { nls } from "./user-print-information.texts";

/** Shown next to "Print", since other pages of the list may contain selected users. */
export const SelectedCount = ({ of }: { of: readonly object[] }) => (
  <span style={{ alignSelf: "center" }}>{format(nls.messages.chosen, { count: of.length })}</span>
);
