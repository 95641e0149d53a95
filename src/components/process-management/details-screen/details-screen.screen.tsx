import { reading } from "@/base-models/calls/reading";
import { format, formatCurrency, formatDate } from "@/base-models/formatters";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchTradeCustomers } from "@/records/trade-parties";
import { ApplicationOverview } from "../application-overview";
import type { Followed } from "../followed";
import { nls } from "./texts";

/** An application for a facility that is at the bank. */
export default screen(
  ({ params }: ComponentParams<Followed>) => viewModel({ params, customers: reading(fetchTradeCustomers) }),
  ({ params, customers }, dashboard) => {
    const { refId, midOfficeRefNo, amount, creationDate, partyId } = params.application;
    return (
      <ApplicationOverview
        application={params.application}
        title={format(nls.accepted, { txnId: midOfficeRefNo ?? refId })}
        about={[
          amount && format(nls.applied, { facilityAmount: formatCurrency(amount.amount, amount.currency) }),
          format(nls.on, { ondate: formatDate(creationDate) }),
        ]}
        party={{ label: nls.partyName, name: customers.value?.find(({ value }) => value === partyId.value)?.name }}
        ways={[
          {
            title: nls.documents,
            text: nls.viewDocuments,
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
