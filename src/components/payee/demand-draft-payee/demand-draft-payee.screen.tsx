/*
 * Collects the details of a demand draft beneficiary, for a new one or an existing one. `opened`
 * starts the readings, the stored payee is copied into the observable draft that the fields are
 * bound to, and `review` turns the draft into a payload. A new payee is created at the bank before
 * the review opens, and the review gets this model along with the payee's place. An existing payee
 * is left as it is, and the changed payload is handed to the review instead.
 */
import { observable } from "mobx";
import { enumeration } from "@/base-models/calls/enumeration";
import { reading } from "@/base-models/calls/reading";
import { configuration } from "@/base-models/constants/constants";
import { deliveryModeOf, deliveryOptionOf } from "@/components/payments/issue-demand-draft/delivery-mode";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { trackEntries } from "@/framework/elements/api/forms/entries";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { newDelivery } from "@/framework/elements/api/places/delivery";
import { DeliveryLocation } from "@/framework/elements/api/places/delivery-location";
import { type ComponentParams, screen } from "@/framework/screen";
import type { Payee, PayeePlace } from "@/records/payees";
import { nls as generic } from "@/resources/nls/generic";
import { nls as messages } from "@/resources/nls/messages-payments";
import { AccessType } from "../access-type";
import { nls as payees } from "../bank-account-payee.texts";
import { creation, readPlacedPayee } from "../creation";
import { openReview } from "../payee-review";
import { nls } from "./texts";

interface Params {
  payee?: PayeePlace;
  groupId?: string;
}

const types = optionsOf(nls.types);

/**
 * A function rather than a constant, so that each screen gets its own draft and delivery objects
 * and entries can't leak from one to the next.
 */
const newDraft = () => ({
  demandDraftPayeeType: "DOM" as "DOM" | "INT",
  payeeName: "",
  nickName: "",
  accessType: "SHARED" as Payee["accessType"],
  payAtCity: "",
  payAtCountry: "",
  delivery: newDelivery(),
});

function demandDraftPayee(component: ComponentParams<Params>) {
  const { params, dashboard } = component;
  const countries = reading(() => enumeration("intCountry", "cz/v1"));
  const { create, withdraw } = creation(params.groupId);
  const { entered: draft, begin, enteredSoFar } = trackEntries(component, observable(newDraft()));
  return {
    draft,
    enteredSoFar,
    known: readPlacedPayee(params.payee, ({ delivery, ...payee }) => {
      // The defaults replace undefined values, so that the fields bound to them get a string. A
      // payee stored without a draft type is treated as domestic.
      const { payeeName, nickName, accessType, demandDraftPayeeType = "DOM", payAtCity = "", payAtCountry = "" } = payee;
      Object.assign(draft, { payeeName, nickName, accessType, demandDraftPayeeType, payAtCity, payAtCountry });
      // The empty address goes first and the stored one over it, so that parts the bank didn't
      // return keep their initial values instead of disappearing from the form.
      const { address } = newDelivery();
      Object.assign(draft.delivery, {
        deliveryOption: deliveryOptionOf(delivery?.mode ?? ""),
        branchCode: delivery?.branchCode ?? "",
        address: { ...address, ...delivery?.address },
      });
      // Called only after the stored details are in the draft. Earlier, it would run while the
      // draft still held the initial values.
      begin();
    }),
    countries,
    isEdit: !!params.payee,
    withdraw,
    opened() {
      dashboard.cancelQuestion = { back: true };
      countries.read();
      // For a new payee, `readPlacedPayee` has already set the value, so the form doesn't wait for
      // a call.
      this.known.readOnce();
    },
    async review() {
      // From here on, `draft` means the remaining fields and no longer the observable. The three
      // taken out are converted or left out below.
      const { delivery, accessType, payAtCountry, ...draft } = this.draft;
      // The draft type decides about the country, not whether one was entered. If the user picks
      // INT, chooses a country and then returns to DOM, the country stays in the form but is
      // undefined in the payload.
      const isAbroad = draft.demandDraftPayeeType === "INT";
      const payload = {
        ...draft,
        accessType: configuration.userSegment === "CORP" ? accessType : undefined,
        payAtCountry: isAbroad ? payAtCountry : undefined,
        delivery: { mode: deliveryModeOf(delivery), branchCode: delivery.branchCode, address: delivery.address },
      };
      // Creation comes first because the review needs the payee's place. If it fails, `create`
      // throws and no review opens, while the entries stay in the form. When editing, nothing is
      // created.
      const place = params.payee ?? (await create("DEMANDDRAFT", draft.nickName, "", payload));
      const name = `review-${isAbroad ? "international" : "domestic"}-demand-draft-payee`;
      // The payload is passed only for an existing payee, whose changes haven't been sent yet. For
      // a new one the argument is undefined, as `create` has already sent the details.
      await openReview(dashboard, name, place, this, params.payee && payload);
    },
  };
}

/** Adds or changes a beneficiary of demand drafts, with the place where the bank delivers them. */
export default screen(
  demandDraftPayee,
  (vm) => {
    const { draft } = vm;
    // The fields are built in a function, so that they appear only once the payee is loaded. The
    // draft type is read-only when editing.
    return (
      <Loaded reading={vm.known}>
        {() => (
          <FormPage submit={generic.common.review} onSubmit={() => vm.review()}>
            <FormSection>
              <RadioField label={nls.draftType} options={types} readOnly={vm.isEdit} {...field(draft, "demandDraftPayeeType")} />
              <TextField label={nls.draftFavouring} required maxLength={40} {...field(draft, "payeeName")} />
              <TextField
                label={payees.payments.nickName}
                required={messages.payeeDDDomestic.accountnickname}
                maxLength={20}
                {...field(draft, "nickName")}
              />
              {draft.demandDraftPayeeType === "INT" && (
                <SelectField label={nls.payAtCountry} required options={vm.countries} {...field(draft, "payAtCountry")} />
              )}
              <TextField label={nls.payAtCity} required={nls.invalidCity} maxLength={40} {...field(draft, "payAtCity")} />
            </FormSection>
            <FormSection heading={nls.deliverTo}>
              <DeliveryLocation delivery={draft.delivery} other />
              <AccessType payee={draft} />
            </FormSection>
          </FormPage>
        )}
      </Loaded>
    );
  },
  { heading: ({ isEdit }) => (isEdit ? payees.payments.editHeader : nls.addHeader) },
);
