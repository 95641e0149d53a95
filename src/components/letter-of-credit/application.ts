import { observable, observableRef, toJS } from "mobx";
import { reading } from "@/base-models/calls/reading";
import type { Amount } from "@/base-models/values";
import { field } from "@/framework/elements/api/fields/field";
import { viewModel } from "@/framework/screen";
import type { Account } from "@/records/accounts";
import type { Bank } from "@/records/banks";
import { fetchLetterProduct } from "@/records/letters-of-credit";
import { fetchIncoterms } from "@/records/trade-applications";
import { exposureOf, type LetterOfCredit, type NamedBank } from "@/records/trade-finance";
import { applicantFor } from "../trade-finance/applicant";
import { takenFrom } from "../trade-finance/beneficiary-fields";
import { dropLost, filled, goodsSent, lostBy, noAddress } from "../trade-finance/filled";
import type { BankPlaces } from "../trade-finance/model";
import { productChoice } from "../trade-finance/product-choice";
import { fetchProducts } from "./model";

const newLetter = (currency: string): LetterOfCredit => ({
  partyId: { value: "", displayValue: "" },
  branchId: "",
  productId: "",
  counterPartyName: "",
  counterPartyAddress: noAddress(),
  amount: { amount: null, currency },
  toleranceAbove: null,
  toleranceUnder: null,
  exposure: { amount: null, currency },
  expiryDate: "",
  expiryPlace: "",
  transferableType: "",
  availableWith: "",
  bankAddress: undefined,
  swiftId: "",
  confirmationInstruction: "WITHOUT",
  requestedConfirmationParty: null,
  requestedConfirmationPartyDetails: null,
  advisingThroughBankCode: null,
  confirmingBankCode: null,
  draftsRequired: false,
  billingDrafts: [],
  revolving: "false",
  revolvingDetails: { revolvingType: "TIME", frequency: null, frequencyUnit: "MONTHS", autoReinstatement: false, cumulative: false },
  transferable: "false",
  incoterm: "",
  goods: [],
  document: [],
  presentationDays: null,
  shipmentDetails: {
    source: "",
    loadingPort: "",
    destination: "",
    dischargePort: "",
    latestShipmentDate: "",
    shipmentPeriod: "",
    partial: "",
    transShipment: "",
    goodsCode: "",
    description: "",
  },
  chargesBorneBy: "BYAPPLICANT",
  chargingAccountId: null,
  chargesFromBeneficiary: "",
  modeOfDelivery: "SWIFT",
  remarks: "",
  attachedDocuments: [],
});

/** How a bank is identified: by its SWIFT code, or by its address if it has none. */
export type Naming = "SWIFTCODE" | "BANKADDRESS";

/** The bank that is asked to confirm, identified by its code or by its address. */
const partyOf = (named: NamedBank | null = null, code = named?.code ?? "") => ({
  by: (named && !code ? "BANKADDRESS" : "SWIFTCODE") as Naming,
  code,
  bank: null as Bank | null,
  named: { name: named?.name ?? "", branchAddress: { ...noAddress(), ...named?.branchAddress } } as NamedBank,
});

/** An application for a letter of credit, with the data that its fields need. */
export function letterApplication(currency: string, saved: Partial<LetterOfCredit> = {}) {
  const lc = observable(filled(newLetter(currency), saved));
  const { requestedConfirmationPartyDetails: named, advisingThroughBankCode, confirmingBankCode, bankAddress } = lc;
  const [one = "", two = "", three = ""] = bankAddress?.split("_") ?? [];
  const choice = productChoice({
    record: lc,
    fetchProducts,
    fetchProduct: fetchLetterProduct,
    lostBy: (product) => lostBy(lc, product),
    drop: (product) => dropLost(lc, product),
  });
  return viewModel({
    lc,
    known: applicantFor(lc),
    /** True if the market asks whether goods are imported under a license. */
    licensed: false,
    /** The chosen charges account. */
    account: null as Account | null,
    /** The bank with which the credit is available. */
    available: observable(
      { by: (bankAddress ? "BANKADDRESS" : "SWIFTCODE") as Naming, bank: null as Bank | null, one, two, three },
      { bank: observableRef },
    ),
    beneficiary: takenFrom({ name: lc.counterPartyName, address: lc.counterPartyAddress, code: lc.swiftId }),
    advisingBank: null as Bank | null,
    /** The bank that is asked to confirm, if it isn't the advising one. */
    party: observable(partyOf(named, advisingThroughBankCode ?? confirmingBankCode ?? undefined), { bank: observableRef }),
    incoterms: reading(fetchIncoterms),
    choice,
    product: choice.product,

    opened() {
      this.known.opened();
      choice.opened();
      this.incoterms.readOnce();
    },
    askForLicenses(licensed: boolean) {
      this.licensed = licensed;
    },
    /**
     * Clears the bank that is asked to confirm, as another choice requires another bank. Whether it's entered by its code or its address
     * stays.
     */
    forgetParty() {
      Object.assign(this.party, { ...partyOf(), by: this.party.by });
    },
    /** The fields for the bank codes that will be sent. */
    get banks(): BankPlaces[] {
      const { available, party } = this;
      return [
        available.by === "SWIFTCODE" && { code: field(lc, "availableWith"), bank: field(available, "bank") },
        { code: field(lc, "swiftId"), bank: field(this, "advisingBank") },
        !!otherParty(lc) && party.by === "SWIFTCODE" && { code: field(party, "code"), bank: field(party, "bank") },
      ].filter((place) => !!place);
    },
    /** All entries as one text. */
    get entered(): string {
      const { account, available, party } = this;
      const { bank: _, ...availability } = available;
      const { bank: __, ...confirming } = party;
      // In a new application, the first account is chosen automatically, so it doesn't count as an entry.
      const charged = lc.chargingAccountId && (account?.id ?? lc.chargingAccountId).value;
      return JSON.stringify([lc, availability, confirming, charged]);
    },
  });
}

export type LetterApplication = ReturnType<typeof letterApplication>;

/** The party that is asked to confirm the credit, if it isn't the advising bank. */
const otherParty = ({ confirmationInstruction, requestedConfirmationParty: party }: LetterOfCredit) =>
  confirmationInstruction !== "WITHOUT" && party !== "ABK" && party;

/** Returns the record to send. It only contains values that apply to the current choices. */
export function letterRecord(application: LetterApplication): LetterOfCredit {
  const { account, available, party, product, licensed } = application;
  const lc = toJS(application.lc);
  const { amount } = lc;
  const byAddress = available.by === "BANKADDRESS";
  const confirming = lc.confirmationInstruction === "WITHOUT" ? null : lc.requestedConfirmationParty;
  const isOther = !!otherParty(lc);
  const code = isOther && party.by === "SWIFTCODE" ? party.code || null : null;
  const byApplicant = lc.chargesBorneBy === "BYAPPLICANT";
  const { shipmentDetails, goods } = goodsSent(lc, product.value);
  return {
    ...lc,
    exposure: amount.amount == null ? amount : exposureOf(amount as Amount, lc.toleranceAbove),
    swiftId: lc.swiftId || null,
    availableWith: byAddress ? null : lc.availableWith || null,
    validBICCode: !byAddress,
    bankAddress: byAddress ? [available.one, available.two, available.three].filter(Boolean).join("_") : undefined,
    requestedConfirmationParty: confirming,
    requestedConfirmationPartyDetails: isOther && party.by === "BANKADDRESS" ? toJS(party.named) : null,
    advisingThroughBankCode: confirming === "ATB" ? code : null,
    confirmingBankCode: confirming === "COB" ? code : null,
    billingDrafts: lc.draftsRequired
      ? (lc.billingDrafts ?? []).map((draft) => ({ ...draft, amount: { ...draft.amount, currency: amount.currency } }))
      : [],
    revolvingDetails: lc.revolving === "true" ? lc.revolvingDetails : undefined,
    shipmentDetails,
    goods: goods.map((one) => (one.underLicense || !licensed ? one : { ...one, underLicense: false, licenseDetailsDTOs: null })),
    chargingAccountId: byApplicant ? (account?.id ?? lc.chargingAccountId) : null,
    chargesFromBeneficiary: byApplicant ? null : lc.chargesFromBeneficiary,
    paymentClause: "RED",
  };
}
