/*
 * Builds the screen on which the user checks orders before they go to the bank, and sends them on
 * confirmation. Several entries get a total, a count and a numbered section each, while a single
 * one shows just its own rows. Confirming either updates an order placed earlier or places the
 * entries together, and then hands the outcomes to the status screen.
 */
import { Text } from "@mantine/core";
import { format } from "@/base-models/formatters";
import { totalsOf } from "@/base-models/money";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, type Screen, screen } from "@/framework/screen";
import type { OrderEntry } from "./cart";
import { type OrderKind, type PlacedOrder, placeOrders, updateOrder } from "./model";
import { nls } from "./order.texts";

interface OrderReviewParams {
  /**
   * Must hold at least one entry, as the first is read without a check. With `placed`, only the
   * first is sent.
   */
  entries: readonly OrderEntry[];
  /** The order that is being changed, with its rows before the change. */
  placed?: PlacedOrder & { rows: OrderEntry["rows"] };
}

interface Texts {
  header: string;
  banner: string;
  /**
   * Heading of the section for an order. With several orders, a number counted from 1 is added.
   */
  order: string;
}

/** Returns the review of a cart's orders, or of a changed order. It also places them. */
export const orderReview = (kind: OrderKind, texts: Texts): Screen<OrderReviewParams> =>
  screen(
    ({ params, dashboard }: ComponentParams<OrderReviewParams>) => ({
      ...params,
      async confirm() {
        const { entries, placed } = params;
        // The single outcome of an update is wrapped in a list, so the status screen gets the same
        // shape in both cases.
        const outcomes = placed ? [await updateOrder(entries[0]!, placed)] : await placeOrders(kind, entries);
        // Reached only once the bank has answered. If sending throws, the review stays open and
        // the user can confirm again.
        await dashboard.loadComponent("multiple-purchase-status", { kind, outcomes });
        return undefined;
      },
    }),
    ({ entries, placed, confirm }) => (
      <Review
        transactionName={texts.header}
        banner={texts.banner}
        submit={nls.confirm}
        rows={
          entries.length > 1
            ? [
                { label: nls.total, value: totalsOf(entries.map(({ amount }) => amount)), main: true },
                { label: nls.count, value: entries.length, main: true },
                ...entries.flatMap(
                  ({ rows }, at): SectionedRows => [
                    { heading: format("{order} {at}", { order: texts.order, at: at + 1 }) },
                    ...rows.map((row) => (row && "label" in row ? { ...row, main: false } : row)),
                  ],
                ),
              ]
            : [{ heading: texts.order }, ...entries[0]!.rows]
        }
        before={placed && [{ heading: texts.order }, ...placed.rows]}
        agreement={entries.some(({ provisional }) => provisional) && <Text size="sm">{nls.provisional}</Text>}
        onConfirm={confirm}
      />
    ),
  );
