/*
 * Works out the wording for the status page of a facility application and hands it to
 * ApplicationOverview. The application comes in as a parameter; only the customers are read, to
 * find the name that belongs to its party id. Both links pass on the parameters unchanged, since
 * the screens behind them need the application and its segments as well.
 */
import { reading } from "@/base-models/calls/reading";
import { format, formatCurrency, formatDate } from "@/base-models/formatters";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchTradeCustomers } from "@/records/trade-parties";
import { ApplicationOverview } from "../application-overview";
import { isAmendment } from "../applications";
import type { Followed } from "../followed";
import { nls as listing } from "../loan-application-listing.texts";
import { nls } from "./texts";

/** Shows the status of an application for a facility. */
export default screen(
  ({ params }: ComponentParams<Followed>) => viewModel({ params, customers: reading(fetchTradeCustomers) }),
  ({ params, customers }, dashboard) => {
    const { refId, midOfficeRefNo, amount, creationDate, partyId, status } = params.application;
    const isAccepted = status === "COMPLETED";
    // Used as the title if no amount is known, such as for an application that was stored without
    // one.
    const asked = isAmendment(params.application) ? listing.amendmentFacility : listing.newFacility;
    // With an amount this is a sentence like "Facility applied for" and the sum. It is the title
    // until the application is accepted. Then the title announces the acceptance, and this
    // sentence moves to the line below, before the date, but only if there is an amount.
    const applied = amount ? format(nls.applied, { facilityAmount: formatCurrency(amount.amount, amount.currency) }) : asked;
    return (
      <ApplicationOverview
        application={params.application}
        title={isAccepted ? format(nls.accepted, { txnId: midOfficeRefNo ?? refId }) : applied}
        about={[isAccepted && amount && applied, format(nls.on, { ondate: formatDate(creationDate) })]}
        party={{ label: nls.partyName, name: customers.value?.find(({ value }) => value === partyId.value)?.name }}
        ways={[
          {
            title: nls.documents,
            text: nls.viewDocuments,
            // Needs dataSegmentDocumentList from the parameters too, if present, to label the
            // kinds of documents.
            onOpen: () => dashboard.loadComponent("documents-application-tracker", params),
          },
          {
            title: nls.applicantDetails,
            text: nls.viewApplication,
            onOpen: () => dashboard.loadComponent("view-submitted-application", params),
          },
        ]}
      />
    );
  },
  { heading: nls.header, reads: "customers" },
);
