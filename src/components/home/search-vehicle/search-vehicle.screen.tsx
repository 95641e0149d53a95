/*
 * Shows the car dealers in a table, links to the loan calculator, and offers a form to apply for a
 * loan. The dealers and loans come in as parameters, so nothing is read here. The fields write
 * into one observable, `vehicle`, and submitting the form looks up the chosen loan in it and hands
 * that to `openApplication` with the dealer's id.
 */
import { observable } from "mobx";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { CheckboxField } from "@/framework/elements/api/fields/checkbox-field";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { type ComponentParams, screen } from "@/framework/screen";
import type { CarDealer, ProductGroup } from "@/records/products";
import { openApplication } from "../catalogue";
import { nls } from "./texts";

interface Params {
  /**
   * Used twice: for the rows of the table and for the options in the form.
   */
  dealers: readonly CarDealer[];
  /** The loans for buying a car. */
  groups: readonly ProductGroup[];
}

/**
 * Creates the state of the form once for the screen. The lists are passed through unchanged, since
 * the view needs them for its options.
 */
const searchVehicle = ({ params: { dealers, groups } }: ComponentParams<Params>) => {
  // The first loan is preselected, so the user needn't touch that field if it fits. The empty
  // strings stand for no choice. `car` and `amount` are confirmations that the form requires
  // before it can be submitted; they aren't handed on to the application.
  const vehicle = observable({ group: groups[0]?.id ?? "", dealer: "", car: false, amount: false });
  return {
    dealers,
    groups,
    vehicle,
    // Finds the whole product group again, because the field holds just its id. The `!` relies on
    // `groups` having at least one entry, which `product-groups` ensures by showing the way here
    // only then. For example, the ids `PGAUTO1` and `DL01` lead to an application for that loan
    // with that dealer.
    applyNow: () => openApplication(groups.find(({ id }) => id === vehicle.group)!, vehicle.dealer),
  };
};

/** For users who want to buy a car: the dealers, a loan calculator, and the way to apply for the loan. */
export default screen(
  searchVehicle,
  ({ dealers, groups, vehicle, applyNow }) => (
    <>
      <PageSection
        heading={nls.bestDeal}
        caption={nls.findCar}
        aside={
          <ScreenButton variant="default" to="loan-calculator">
            {nls.getEstimatedLoanAmount}
          </ScreenButton>
        }
      >
        <Table label={nls.findCar} rows={dealers} columns={[{ key: "name", label: nls.dealer }]} />
      </PageSection>
      <FormPage submit={nls.applyNow} onSubmit={applyNow}>
        <FormSection heading={nls.jumpRightIn}>
          <RadioField
            label={nls.loan}
            options={groups.map(({ id, description }) => ({ value: id, label: description }))}
            {...field(vehicle, "group")}
          />
          <SelectField
            label={nls.dealer}
            help={nls.dealerOffer}
            options={dealers.map(({ dealerId, name }) => ({ value: dealerId, label: name }))}
            {...field(vehicle, "dealer")}
          />
          <CheckboxField label={nls.iknowCarModel} required {...field(vehicle, "car")} />
          <CheckboxField label={nls.inknowLoanAmount} required {...field(vehicle, "amount")} />
        </FormSection>
      </FormPage>
    </>
  ),
  { heading: nls.searchVehicleHeader },
);
