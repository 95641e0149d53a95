import { format } from "@/base-models/formatters";
import { nls } from "./user-print-information.texts";

/** Stands beside "Print": the pages of a list hide how many are ticked. */
export const SelectedCount = ({ of }: { of: readonly object[] }) => (
  <span style={{ alignSelf: "center" }}>{format(nls.messages.chosen, { count: of.length })}</span>
);
