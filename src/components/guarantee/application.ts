import { observable, toJS } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { localDateTime } from "@/base-models/dates";
import { dropContent } from "@/framework/elements/api/calls/contents";
import { field } from "@/framework/elements/api/fields/field";
import { viewModel } from "@/framework/screen";
import type { Account } from "@/records/accounts";
import type { Bank } from "@/records/banks";
import type { AttachedDocument, Guarantee, GuaranteeProduct } from "@/records/trade-finance";
import { applicantFor } from "../trade-finance/applicant";
import { takenFrom } from "../trade-finance/beneficiary-fields";
import { filled, noAddress } from "../trade-finance/filled";
import type { BankPlaces } from "../trade-finance/model";
import { productChoice } from "../trade-finance/product-choice";
import { fetchGuaranteeTypes, fetchProduct, fetchProducts } from "./model";

const newGuarantee = (currency: string): Guarantee => ({
  partyId: { value: "", displayValue: "" },
  branchId: "",
  productId: "",
  guaranteeType: "",
  beneName: "",
  beneAddress: noAddress(),
  contractAmount: { amount: null, currency },
  effectiveDate: "",
  validityType: "LIMITED",
  expiryDate: "",
  closureDate: "",
  expiryPlace: "",
  expiryCondition: "",
  applicantContractRefNo: "",
  beneContractRefNo: "",
  advisingBankCode: "",
  chargingAccountId: null,
  remarks: "",
  bankGuaranteeContract: [],
  attachedDocuments: [],
});

const idOf = ({ contentId }: AttachedDocument) => contentId.value!;

/** An application for a guarantee, with the data that its fields need. */
export function guaranteeApplication(currency: string, saved: Partial<Guarantee> = {}) {
  const guarantee = observable(filled(newGuarantee(currency), saved));
  /** The IDs of files that may be part of a record at the bank. */
  const named = new Set((guarantee.attachedDocuments ?? []).map(idOf));
  /** The IDs of files that the user has removed from the application. */
  const removed = new Set<string>();
  const isKnownTo =
    ({ contracts = [] }: GuaranteeProduct) =>
    ({ contractId }: Guarantee["bankGuaranteeContract"][number]) =>
      contracts.some(({ condition }) => condition === contractId);
  const choice = productChoice({
    record: guarantee,
    fetchProducts,
    fetchProduct,
    lostBy: (product) => guarantee.bankGuaranteeContract.flatMap((one) => (isKnownTo(product)(one) ? [] : one.contractId)),
    drop(product) {
      guarantee.bankGuaranteeContract = guarantee.bankGuaranteeContract.filter(isKnownTo(product));
    },
  });
  return viewModel({
    guarantee,
    known: applicantFor(guarantee),
    /** The chosen charges account. */
    account: null as Account | null,
    beneficiary: takenFrom({ name: guarantee.beneName, address: guarantee.beneAddress, code: guarantee.advisingBankCode }),
    advisingBank: null as Bank | null,
    types: reading(fetchGuaranteeTypes),
    choice,
    product: choice.product,

    opened() {
      this.known.opened();
      choice.opened();
      this.types.readOnce();
    },
    attach(documents: AttachedDocument[] = []) {
      const left = documents.map(idOf);
      for (const id of (guarantee.attachedDocuments ?? []).map(idOf)) if (!left.includes(id)) removed.add(id);
      guarantee.attachedDocuments = documents;
    },
    /**
     * Returns the record to send. Files that the user has removed are also deleted at the bank, unless a template or a draft may still
     * contain them.
     * @param saved True if the record is saved as a template or draft. A record that is only reviewed may still change.
     */
    assemble(saved: boolean): Guarantee {
      for (const id of removed) if (!named.has(id)) dropContent(id);
      removed.clear();
      const record = guaranteeRecord(this);
      if (saved) for (const document of record.attachedDocuments ?? []) named.add(idOf(document));
      return record;
    },
    get bank(): BankPlaces {
      return { code: field(guarantee, "advisingBankCode"), bank: field(this, "advisingBank") };
    },
    /** All entries as one text. */
    get entered(): string {
      // In a new application, the first account is chosen automatically, so it doesn't count as an entry.
      return JSON.stringify([guarantee, guarantee.chargingAccountId && (this.account?.id ?? guarantee.chargingAccountId).value]);
    },
  });
}

export type GuaranteeApplication = ReturnType<typeof guaranteeApplication>;

/** Returns the record to send. An unlimited guarantee has neither an expiry date nor a closure date. */
export function guaranteeRecord({ guarantee, account }: Pick<GuaranteeApplication, "guarantee" | "account">): Guarantee {
  const record = toJS(guarantee);
  const isLimited = record.validityType === "LIMITED";
  return {
    ...record,
    expiryDate: isLimited && record.expiryDate ? localDateTime(record.expiryDate) : null,
    closureDate: isLimited && record.closureDate ? localDateTime(record.closureDate) : null,
    advisingBankCode: record.advisingBankCode || null,
    chargingAccountId: account?.id ?? record.chargingAccountId,
  };
}
