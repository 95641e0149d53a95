/*
 * Lets the customer choose a kind of loan and then opens the application page for it. The chosen
 * value is itself the key that `openPortal` receives, so the form needs no further mapping and
 * sends no request of its own.
 */
import { observable } from "mobx";
import { openPortal } from "@/base-models/portal";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { screen } from "@/framework/screen";
import { nls } from "./texts";

const { applyLoan: labels } = nls;

/** The kinds of loans. Each value is the name of the configuration value with the address of the application page. */
const types = [
  { value: "PRAV_HOUSING_URL", label: labels.housing },
  { value: "PRAV_MSME_URL", label: labels.msme },
  { value: "PRAV_VEHICLE_URL", label: labels.vehicle },
] as const;

/**
 * Starts with no kind selected, so the customer has to make a choice. The type admits just the
 * values in `types` and the empty string.
 */
const applyLoanOnline = () =>
  observable({
    type: "" as (typeof types)[number]["value"] | "",
  });

export default screen(
  applyLoanOnline,
  (vm) => (
    <FormPage losesNothing submit={labels.submit} onSubmit={() => openPortal(vm.type)}>
      <FormSection>
        <RadioField label={labels.selectLoan} required={labels.loanTypeError} options={types} {...field(vm, "type")} />
      </FormSection>
    </FormPage>
  ),
  { heading: labels.cardHeading },
);
