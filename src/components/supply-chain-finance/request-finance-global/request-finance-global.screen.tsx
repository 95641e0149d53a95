/*
 * Leads through a finance request in two steps, first the details and then the invoices. Both
 * steps are separate components that receive the same view model, so what the first one enters is
 * there for the second one and for `review`.
 */
import { Button } from "@mantine/core";
import { Component } from "@/framework/component";
import { FormWizard } from "@/framework/elements/api/forms/form-wizard";
import { screen } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/generic";
import { PartyHeader } from "../party-header";
import { nls } from "./texts";
import { requestFinanceGlobal } from "./view-model";

/**
 * Serves as the step's identifier and in the check that hides the Clear button, which has to match
 * it exactly. Clearing resets the details of the first step, so the button isn't offered beside
 * the invoices.
 */
const invoiceList = "request-finance-invoice-list";

/** Asks the bank to lend on invoices that are accepted but not paid yet. */
export default screen(
  requestFinanceGlobal,
  (vm, dashboard) => (
    <>
      <PartyHeader text={nls.partyId} />
      <FormWizard
        progress={vm.progress}
        entered={vm.entered}
        onSubmit={vm.review}
        onCancel={() => dashboard.switchModule()}
        more={
          vm.progress.current !== invoiceList && (
            <Button variant="default" size="md" onClick={vm.clear}>
              {generic.common.clear}
            </Button>
          )
        }
        steps={[
          {
            id: "request-finance-basic-details",
            label: nls.basicDetails,
            next: generic.common.submit,
            // `clear` raises `round`, and the new key makes React discard the component and create
            // it again, together with any local state of its fields.
            content: () => <Component key={vm.round} name="request-finance-basic-details" rootModel={vm} />,
            keep: vm.keepDetails,
          },
          {
            id: invoiceList,
            label: nls.invoices,
            // Relies on `keepDetails` of the step before, which sets the chosen program and starts
            // reading its invoices.
            content: () => <Component name="request-finance-invoice-list" rootModel={vm} />,
          },
        ]}
      />
    </>
  ),
  { heading: nls.header, reads: "currencies" },
);
