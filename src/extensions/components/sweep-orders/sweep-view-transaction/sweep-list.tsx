/*
 * Builds the screens that list sweep orders; each supplies its texts and what happens when a row
 * is opened. The orders of all types are held together in the view model, and the chosen type
 * merely filters them, so changing it needs no request. `onOpen` can either go elsewhere through
 * the dashboard or call `show`, which stores the order in `shown` and so brings up `details` until
 * that is closed.
 */
import type { ReactNode } from "react";
import { reading, rowsFrom } from "@/base-models/calls/reading";
import type { DashboardContext } from "@/framework/dashboard-context";
import { optionsOf } from "@/framework/elements/api/display/options";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type Screen, screen, viewModel } from "@/framework/screen";
import { fetchSweepOrders, type SweepOrder } from "../model";
import { nls } from "./texts";

interface Kind {
  heading: string;
  note: string;
  /**
   * `show` is the way to get `details` rendered; an `onOpen` that doesn't call it leaves the list
   * as it is.
   */
  onOpen: (order: SweepOrder, dashboard: DashboardContext, show: (order: SweepOrder) => void) => unknown;
  /** Shows a chosen order below the list. */
  details?: (order: SweepOrder, close: () => void) => ReactNode;
}

/** Creates a screen that lists the customer's sweep orders, those of one type or all. */
export const sweepList = ({ heading, note, onOpen, details }: Kind): Screen =>
  screen(
    () =>
      viewModel({
        type: "ALL" as keyof typeof nls.types,
        orders: reading(fetchSweepOrders),
        shown: null as SweepOrder | null,
      }),
    (vm, dashboard) => {
      // Null closes the details again.
      const show = (order: SweepOrder | null) => {
        vm.shown = order;
      };
      // Sweep-in orders yield false in both date columns, as the dates are read from sweep-out
      // orders alone.
      return (
        <>
          <FormSection help={note}>
            <SelectField label={nls.sweepingType} required options={optionsOf(nls.types)} {...field(vm, "type")} />
          </FormSection>
          <Table
            label={heading}
            rows={rowsFrom(vm.orders, (all) => all.filter(({ type }) => vm.type === "ALL" || type === vm.type))}
            columns={[
              { key: "source", label: nls.source, value: (order) => (order.type === "SWEEPIN" ? order.provider.id : order.source.id) },
              {
                key: "destination",
                label: nls.destination,
                // A sweep-out order without a destination account goes into deposits, so the
                // product's name fills the column instead.
                value: (order) => (order.type === "SWEEPIN" ? order.target.id : (order.destination?.id ?? order.productName)),
              },
              { key: "type", label: nls.sweepingType, options: optionsOf(nls.types) },
              { key: "start", label: nls.start, value: (order) => order.type === "SWEEPOUT" && order.startDate },
              { key: "end", label: nls.end, value: (order) => order.type === "SWEEPOUT" && order.endDate },
            ]}
            onOpen={(order) => onOpen(order, dashboard, show)}
          />
          {vm.shown && details?.(vm.shown, () => show(null))}
        </>
      );
    },
    { heading, reads: "orders" },
  );
