/*
 * Provides samples of the address fields and of the bank code field for the gallery. Both address
 * samples work on one observable record, created when the module loads, and their forms do nothing
 * when submitted.
 */
import { observable, observableRef } from "mobx";
import type { Bank } from "@/records/banks";
import { field } from "../fields/field";
import { FormPage } from "../forms/form-page";
import { FormSection } from "../forms/form-section";
import type { Exhibits } from "../gallery/exhibits";
import { AddressInput } from "./address-input";
import { BankCode } from "./bank-code";
import { PlainAddress } from "./plain-address";

/**
 * `AddressInput` binds only the first two lines; the record carries four because `PlainAddress` is
 * given the same one.
 */
const address = observable({
  line1: "14 Lake View Road",
  line2: "",
  line3: "",
  line4: "",
  city: "Pune",
  state: "MH",
  country: "IN",
  zipCode: "411038",
});
/**
 * `BankCode` writes to both properties: an edit of the code resets the bank to null until a
 * look-up finds one.
 */
const payee = observable({ code: "", bank: null as Bank | null }, { bank: observableRef });

export default {
  AddressInput: {
    "In a form": (
      <FormPage onSubmit={() => {}}>
        <FormSection heading="Address">
          <AddressInput address={address} />
        </FormSection>
      </FormPage>
    ),
  },
  PlainAddress: {
    "In a form": (
      <FormPage onSubmit={() => {}}>
        <FormSection heading="Address">
          <PlainAddress address={address} />
        </FormSection>
      </FormPage>
    ),
  },
  BankCode: { Empty: <BankCode network="IFSC" {...field(payee, "code")} bank={field(payee, "bank")} /> },
} satisfies Exhibits;
