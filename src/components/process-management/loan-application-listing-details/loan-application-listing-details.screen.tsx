/*
 * Shows one application for a loan at a glance: its type, amount, date and customer, with links to
 * its documents and to its full contents. The application comes complete with the parameters, so
 * nothing is requested here. Both links hand the same parameters on.
 */
import { format, formatCurrency, formatDate, withLabel } from "@/base-models/formatters";
import { type ComponentParams, screen } from "@/framework/screen";
import { ApplicationOverview } from "../application-overview";
import type { Followed } from "../followed";
import { nls as listing } from "../loan-application-listing.texts";
import type { LoanType } from "../loan-products";
import { nls } from "./texts";

interface Params extends Followed {
  /**
   * The customer's name, which the listing leaves empty if it doesn't know the company.
   */
  selectedParty: string;
}

/** Shows the status of an application for a loan. */
export default screen(
  ({ params }: ComponentParams<Params>) => params,
  (params, dashboard) => {
    // The amount may be missing, and then its line is dropped, whereas the date is formatted in
    // any case. The type is plain text in the record, so it's cast to look up its label.
    const { type, amount, creationDate } = params.application;
    return (
      <ApplicationOverview
        application={params.application}
        title={withLabel(nls.loanAppliedFor, listing.requestType[type as LoanType])}
        about={[
          amount && format(nls.AmountOf, { amount: formatCurrency(amount.amount, amount.currency) }),
          format(nls.On, { date: formatDate(creationDate) }),
        ]}
        party={{ label: nls.CustomerName, name: params.selectedParty }}
        ways={[
          {
            title: nls.Documents,
            text: nls.ViewDocuments,
            onOpen: () => dashboard.loadComponent("loan-application-listing-document-details", params),
          },
          {
            title: nls.ApplicationsDetails,
            text: nls.ViewApplicationsDetails,
            onOpen: () => dashboard.loadComponent("loan-application-listing-details-review", params),
          },
        ]}
      />
    );
  },
  { heading: nls.componentHeader },
);
