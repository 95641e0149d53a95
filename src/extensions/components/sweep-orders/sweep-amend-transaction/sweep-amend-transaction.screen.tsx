import type { Screen } from "@/framework/screen";
import { sweepList } from "../sweep-view-transaction/sweep-list";
import { nls } from "../sweep-view-transaction/texts";

/** Lists the sweep orders that can be changed. Each opens in the form with which it was created. */
const amend: Screen = sweepList({
  heading: nls.amend.heading,
  note: nls.amend.note,
  onOpen: (order, dashboard) =>
    order.type === "SWEEPIN"
      ? dashboard.loadComponent("sweep-in-transaction", { order })
      : dashboard.loadComponent("sweep-out-transaction", { order }),
});

export default amend;
