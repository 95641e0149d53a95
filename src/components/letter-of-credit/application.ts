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
import { filled, goodsSent, noAddress } from "../trade-finance/filled";
import type { BankPlaces } from "../trade-finance/model";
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

/** How a bank is named: by its code, or by its address where it has none. */
export type Naming = "SWIFTCODE" | "BANKADDRESS";

/** The bank that is asked to confirm, by its code or by its address. */
const partyOf = (named: NamedBank | null = null, code = named?.code ?? "") => ({
  by: (named && !code ? "BANKADDRESS" : "SWIFTCODE") as Naming,
  code,
  bank: null as Bank | null,
  named: { name: named?.name ?? "", branchAddress: { ...noAddress(), ...named?.branchAddress } } as NamedBank,
});

/** A letter of credit that is applied for, with what its fields need to know. */
export function letterApplication(currency: string, saved: Partial<LetterOfCredit> = {}) {
  const lc = observable(filled(newLetter(currency), saved));
  const { requestedConfirmationPartyDetails: named, advisingThroughBankCode, confirmingBankCode, bankAddress } = lc;
  const [one = "", two = "", three = ""] = bankAddress?.split("_") ?? [];
  const { underLicense, licenseDetailsDTOs } = lc.goods?.[0] ?? {};
  return viewModel({
    lc,
    known: applicantFor(lc),
    /** The import licenses of the goods, where the product has only one kind of them. Without an answer, the market doesn't ask for any. */
    license: observable({ underLicense, licenseDetailsDTOs }),
    /** The charges account as it was chosen. */
    account: null as Account | null,
    /** The bank with which the credit is available. */
    available: observable(
      { by: (bankAddress ? "BANKADDRESS" : "SWIFTCODE") as Naming, bank: null as Bank | null, one, two, three },
      { bank: observableRef },
    ),
    advisingBank: null as Bank | null,
    /** The bank that is asked to confirm, where that isn't the advising one. */
    party: observable(partyOf(named, advisingThroughBankCode ?? confirmingBankCode ?? undefined), { bank: observableRef }),
    products: reading(fetchProducts),
    incoterms: reading(fetchIncoterms),
    /** Documents that it doesn't know can't be asked for. */
    product: reading(fetchLetterProduct, ({ documents }) => {
      lc.document = (lc.document ?? []).filter(({ name }) => documents?.some((offered) => offered.name === name));
    }),

    opened() {
      this.known.opened();
      if (!this.products.value) this.products.read();
      if (!this.incoterms.value) this.incoterms.read();
      this.readProduct();
    },
    /** Another choice asks for its own bank. The way to name one stays. */
    forgetParty() {
      Object.assign(this.party, { ...partyOf(), by: this.party.by });
    },
    readProduct() {
      if (lc.productId) this.product.read(lc.productId);
    },
    /** The banks whose codes are sent. */
    get banks(): BankPlaces[] {
      const { available, party } = this;
      return [
        available.by === "SWIFTCODE" && { code: field(lc, "availableWith"), bank: field(available, "bank") },
        { code: field(lc, "swiftId"), bank: field(this, "advisingBank") },
        !!otherParty(lc) && party.by === "SWIFTCODE" && { code: field(party, "code"), bank: field(party, "bank") },
      ].filter((place) => !!place);
    },
    /** All that the user has entered. */
    get entered(): string {
      const { account, license, available, party } = this;
      const { bank: _, ...availability } = available;
      const { bank: __, ...confirming } = party;
      // In a new application, the first account is chosen by itself.
      const charged = lc.chargingAccountId && (account?.id ?? lc.chargingAccountId).value;
      const licensed = !!license.underLicense && license.licenseDetailsDTOs;
      return JSON.stringify([lc, licensed, availability, confirming, charged]);
    },
  });
}

export type LetterApplication = ReturnType<typeof letterApplication>;

/** Who is asked to confirm the credit, where that isn't the advising bank. */
const otherParty = ({ confirmationInstruction, requestedConfirmationParty: party }: LetterOfCredit) =>
  confirmationInstruction !== "WITHOUT" && party !== "ABK" && party;

/** What is sent of an application: only what its present choices call for. */
export function letterRecord(application: LetterApplication): LetterOfCredit {
  const { account, available, party, product } = application;
  const lc = toJS(application.lc);
  const { amount } = lc;
  const byAddress = available.by === "BANKADDRESS";
  const confirming = lc.confirmationInstruction === "WITHOUT" ? null : lc.requestedConfirmationParty;
  const isOther = !!otherParty(lc);
  const code = isOther && party.by === "SWIFTCODE" ? party.code || null : null;
  const byApplicant = lc.chargesBorneBy === "BYAPPLICANT";
  const asksForLicenses = application.license.underLicense !== undefined;
  const { shipmentDetails, goods } = goodsSent(lc, product.value, toJS(application.license));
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
    goods: goods.map((one) => (one.underLicense || !asksForLicenses ? one : { ...one, underLicense: false, licenseDetailsDTOs: null })),
    chargingAccountId: byApplicant ? (account?.id ?? lc.chargingAccountId) : null,
    chargesFromBeneficiary: byApplicant ? null : lc.chargesFromBeneficiary,
    paymentClause: "RED",
  };
}
