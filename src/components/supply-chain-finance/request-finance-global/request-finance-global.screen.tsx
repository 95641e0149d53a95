import { Component } from "@/framework/component";
import { FormWizard } from "@/framework/elements/api/forms/form-wizard";
import { screen } from "@/framework/screen";
import { PartyHeader } from "../party-header";
import { nls } from "./texts";
import { requestFinanceGlobal } from "./view-model";

/** Asks the bank to lend on invoices that are accepted but not paid yet. */
export default screen(
  requestFinanceGlobal,
  (vm) => (
    <>
      <PartyHeader text={nls.partyId} />
      <FormWizard
        strict
        progress={vm.progress}
        onSubmit={vm.review}
        steps={[
          {
            id: "request-finance-basic-details",
            label: nls.basicDetails,
            content: () => <Component name="request-finance-basic-details" rootModel={vm} />,
            keep: vm.keepDetails,
          },
          {
            id: "request-finance-invoice-list",
            label: nls.invoices,
            content: () => <Component name="request-finance-invoice-list" rootModel={vm} />,
          },
        ]}
      />
    </>
  ),
  { heading: nls.header, reads: "currencies" },
);
