/*
 * Shows one beneficiary with their limits, the limit form for one who was just added, or the list
 * of beneficiaries if none was given. Opening the screen starts reading the details and the
 * countries; the page appears once the details have arrived. From there the user can edit, pay,
 * set limits or delete, and each action gets the record that was read, not the parameters the
 * screen was opened with.
 */
import { enumeration } from "@/base-models/calls/enumeration";
import { reading } from "@/base-models/calls/reading";
import { format, formatCurrency } from "@/base-models/formatters";
import { localCurrency } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import { deleteAction, payAction } from "@/components/payee/payee-actions";
import { payeeRows } from "@/components/payee/payee-rows";
import { nls as limitTexts } from "@/components/payee/set-payee-limit/texts";
import { Component, type ViewState } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PendingApproval } from "@/framework/elements/api/forms/pending-approval";
import { RecordPage } from "@/framework/elements/api/forms/record-page";
import { canOpen, toScreen } from "@/framework/elements/api/links/offered";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { type CurrentLimits, fetchPayeeLimits, type Payee, payeePlaceOf, payeeUrl, placedPayee, readPayee } from "@/records/payees";
import { nls } from "./texts";

interface Params {
  /** The payee to show. If it's missing, the list of payees is shown instead. */
  payeeData?: Pick<Payee, "id" | "groupId" | "payeeType">;
  /** True if the beneficiary was just added, and their limits are to be set. */
  fromConfirmScreen?: boolean;
}

/**
 * The form that edits each type of payee; the three kinds of bank account share one. VPA has no
 * entry, so it must be ruled out before a lookup.
 */
const forms = {
  INTERNAL: "bank-account-payee",
  DOMESTIC: "bank-account-payee",
  INTERNATIONAL: "bank-account-payee",
  DEMANDDRAFT: "demand-draft-payee",
  PEERTOPEER: "peer-to-peer-payee",
} as const;

function payeeViewEdit({ params, dashboard }: ComponentParams<Params>) {
  const { payeeData, fromConfirmScreen } = params;
  return viewModel({
    payeeData,
    fromConfirmScreen,
    currency: localCurrency(),
    countries: reading(() => enumeration("intCountry", "cz/v1")),
    details: reading(async () => {
      // The assertion holds because details are only read when there is a payee: opened returns
      // early without one, and the view then shows the list.
      const place = payeePlaceOf(payeeData!);
      // Both requests run at the same time, and the reading fails if either of them does, so the
      // page never shows a payee without knowing the limits.
      const [payee, limits] = await Promise.all([readPayee(place), fetchPayeeLimits(place)]);
      return { payee, limits };
    }),
    /** Keeps the entries of the limit form while their review is shown. */
    limitForm: {} as ViewState,
    opened() {
      // When the limit form is opened again with its details already there, nothing is read anew.
      // Otherwise each opening reads again, so changed limits show up.
      if (!payeeData || (fromConfirmScreen && this.details.value)) return; // without a payee, the list sets the heading itself
      dashboard.headerName = nls.header;
      this.details.read();
      // The view doesn't wait for the countries, so their value can still be undefined when the
      // rows are built.
      this.countries.read();
    },
  });
}

/** Returns the current limit and, if it was changed, the one that applies from tomorrow. */
function limitTextOf(limits: CurrentLimits, kind: "daily" | "monthly"): string[] {
  const textOf = (amount?: Amount) => (amount ? formatCurrency(amount.amount, amount.currency) : limitTexts.notSet);
  // A pending change adds a second text: a daily limit of 5,000 that becomes 8,000 gives the
  // current amount and then the one from tomorrow. If the change leaves out this kind of limit,
  // the second text says that it isn't set.
  return [textOf(limits[kind]), ...(limits.next ? [format(limitTexts.fromTomorrow, { amount: textOf(limits.next[kind]) })] : [])];
}

/** A payee's details and limits, with the actions that are available for them. */
export default screen(payeeViewEdit, ({ payeeData, fromConfirmScreen, currency, countries, details, limitForm }, dashboard) =>
  payeeData ? (
    <Loaded reading={details}>
      {({ payee, limits }) => {
        const setLimit = { payee, limits, currency };
        // Undefined for a VPA, which leaves the page without an edit action. The same happens if
        // the user can't open the form.
        const form = payee.payeeType === "VPA" ? undefined : forms[payee.payeeType];
        // The form takes the place of the whole record here, whereas the button below opens it as
        // a screen of its own with the same parameters.
        if (fromConfirmScreen) return <Component name="set-payee-limit" params={setLimit} holder={limitForm} />;
        return (
          <>
            <PendingApproval endpoint={[{ url: payeeUrl }, placedPayee(payeePlaceOf(payee))]} />
            <RecordPage
              rows={[
                ...payeeRows(payee, countries.value),
                { heading: nls.limits },
                { label: limitTexts.daily, value: limitTextOf(limits, "daily") },
                { label: limitTexts.monthly, value: limitTextOf(limits, "monthly") },
              ]}
              onEdit={form && canOpen(form) ? () => dashboard.loadComponent(form, { payee: payeePlaceOf(payee) }) : undefined}
              actions={[
                payAction(payee, dashboard),
                { label: nls.limits, onClick: toScreen(dashboard, "set-payee-limit", setLimit) },
                deleteAction(payee, countries.value),
              ]}
            />
          </>
        );
      }}
    </Loaded>
  ) : (
    <Component name="payee-list" />
  ),
);
