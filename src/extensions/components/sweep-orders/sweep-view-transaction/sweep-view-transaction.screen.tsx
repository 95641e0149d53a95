/*
 * Lists the customer's sweep orders and shows the chosen one in a dialog above the list.
 */
import { Modal } from "@/framework/elements/api/display/modal";
import { RowSections } from "@/framework/elements/api/display/row-sections";
import type { SweepOrder } from "../model";
import { knownSweepInRows, knownSweepOutRows } from "../rows";
import { sweepList } from "./sweep-list";
import { nls } from "./texts";

/**
 * A sweep-out order is passed twice, as it also carries the accounts and product name that
 * `reviewData` otherwise looks up for a new order.
 */
const rowsOf = (order: SweepOrder) =>
  order.type === "SWEEPIN" ? knownSweepInRows(order.provider, order.target) : knownSweepOutRows(order, order);

export default sweepList({
  heading: nls.view.heading,
  note: nls.view.note,
  onOpen: (order, _, show) => show(order),
  details: (order, close) => (
    <Modal title={nls.view.details[order.type]} size="lg" onClose={close}>
      <RowSections rows={rowsOf(order)} />
    </Modal>
  ),
});
