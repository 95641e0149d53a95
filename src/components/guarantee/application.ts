import { observable, toJS } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { localDateTime } from "@/base-models/dates";
import { dropContent } from "@/framework/elements/api/calls/contents";
import { field } from "@/framework/elements/api/fields/field";
import { viewModel } from "@/framework/screen";
import type { Account } from "@/records/accounts";
import type { Bank } from "@/records/banks";
import type { AttachedDocument, Guarantee } from "@/records/trade-finance";
import { applicantFor } from "../trade-finance/applicant";
import { filled, noAddress } from "../trade-finance/filled";
import type { BankPlaces } from "../trade-finance/model";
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

/** A guarantee that is applied for, with what its fields need to know. */
export function guaranteeApplication(currency: string, saved: Partial<Guarantee> = {}) {
  const guarantee = observable(filled(newGuarantee(currency), saved));
  /** Files that a record at the bank may name. */
  const named = new Set((guarantee.attachedDocuments ?? []).map(idOf));
  /** Files that the user has taken away again. */
  const removed = new Set<string>();
  return viewModel({
    guarantee,
    known: applicantFor(guarantee),
    /** The charges account as it was chosen. */
    account: null as Account | null,
    advisingBank: null as Bank | null,
    products: reading(fetchProducts),
    types: reading(fetchGuaranteeTypes),
    /** Conditions that it doesn't know can't be written into the guarantee. */
    product: reading(fetchProduct, ({ contracts }) => {
      guarantee.bankGuaranteeContract = guarantee.bankGuaranteeContract.filter(({ contractId }) =>
        contracts?.some(({ condition }) => condition === contractId),
      );
    }),

    opened() {
      this.known.opened();
      if (!this.products.value) this.products.read();
      if (!this.types.value) this.types.read();
      this.readProduct();
    },
    readProduct() {
      if (guarantee.productId) this.product.read(guarantee.productId);
    },
    attach(documents: AttachedDocument[] = []) {
      const left = documents.map(idOf);
      for (const id of (guarantee.attachedDocuments ?? []).map(idOf)) if (!left.includes(id)) removed.add(id);
      guarantee.attachedDocuments = documents;
    },
    /**
     * What is sent. Files that were taken away go from the bank, too, unless a template or a draft still names them.
     * @param saved Whether it becomes one of these. What is only reviewed may still change.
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
    /** All that the user has entered. */
    get entered(): string {
      // In a new application, the first account is chosen by itself.
      return JSON.stringify([guarantee, guarantee.chargingAccountId && (this.account?.id ?? guarantee.chargingAccountId).value]);
    },
  });
}

export type GuaranteeApplication = ReturnType<typeof guaranteeApplication>;

/** What is sent of an application: a guarantee without a limit has no days on which it ends. */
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
