/*
 * Builds the form for ordering a cheque book from a view model that `chequeBookRequest` creates
 * with the layer's settings. The fields write into the view model, whose state in turn decides
 * which fields appear. Choosing an account or a type goes through `selectAccount` or `selectType`,
 * so that the view model can react. Submitting calls `review`. The screen's `reads` option names
 * `types`, which supplies the options for the type of book.
 */
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { Disclaimer } from "@/framework/elements/api/display/disclaimer";
import { AgreementField } from "@/framework/elements/api/fields/agreement-field";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { ValidationGroup } from "@/framework/elements/api/fields/validation-group";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { DeliveryLocation } from "@/framework/elements/api/places/delivery-location";
import { addressLines } from "@/framework/elements/api/places/postal-address";
import { type Screen, screen } from "@/framework/screen";
import { nls } from "./texts";
import { chequeBookRequest, type Layer } from "./view-model";

const { chequeBookRequest: labels, common } = nls;

/** Creates the form for ordering a cheque book, with the layer's settings. */
export const chequeBookForm = (layer: Layer): Screen =>
  screen(
    chequeBookRequest(layer),
    (vm) => {
      // Fields bound to `details` change the view model's own object, so it must not be replaced
      // by a copy. The type is kept in the first entry of `chequeBookTypeList`, which therefore
      // must not be empty. The number of books is asked for only if `noOfChequeBooks` is defined,
      // and the sizes stay empty until an account is chosen. With `withCheck`, the customer has to
      // tick the disclaimer, in a group that `vm.box` tracks separately. Without it, the
      // disclaimer is plain text and appears only for the delivery option "ACC".
      const details = vm.chequeBookDetails;
      return (
        <FormPage onSubmit={vm.review} submit={common.review}>
          <FormSection>
            <AccountInput
              label={labels.selectAccount}
              taskCode="CH_N_CBR"
              required
              preselected={vm.id}
              {...field(vm, "account", vm.selectAccount)}
            />
            <SelectField
              label={labels.chequeBookType}
              required
              describes
              options={vm.types}
              name="chequeBookType"
              value={() => details.chequeBookTypeList[0]!.stockCode}
              onChange={vm.selectType}
            />
            {vm.withLeaves && (
              <SelectField label={labels.NumberOfLeaves} required options={vm.account ? vm.leaves : []} {...field(vm, "book")} />
            )}
            {details.noOfChequeBooks !== undefined && (
              <SelectField
                label={labels.NumberOfCheques}
                required
                options={["1", "2", "3", "4", "5"].map((value) => ({ value, label: value }))}
                {...field(details as { noOfChequeBooks: string }, "noOfChequeBooks")}
              />
            )}
            {vm.isPersonalised && <TextField label={labels.chequeBookTypeValue} maxLength={35} {...field(details, "personalizedTitle")} />}
          </FormSection>
          <FormSection heading={labels.DeliveryLocation} help={vm.withCheck && labels.updateAddressMsg}>
            <DeliveryLocation delivery={details.chequeDeliveryDetailsDTO} noAddress={labels.emptyAddress} />
          </FormSection>
          {!vm.withCheck && details.chequeDeliveryDetailsDTO.deliveryOption === "ACC" && <Disclaimer>{labels.disclaimer}</Disclaimer>}
          {vm.withCheck && (
            <ValidationGroup tracker={vm.box}>
              <AgreementField
                label={labels.disclaimer}
                to={addressLines(details.chequeDeliveryDetailsDTO.address).join()}
                required={labels.checkbox}
                {...field(vm, "check")}
              />
            </ValidationGroup>
          )}
        </FormPage>
      );
    },
    { heading: nls.header, reads: "types" },
  );
