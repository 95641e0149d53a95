import { observable, runInAction, toJS } from "mobx";
import { showMessages } from "@/base-models/messages";
import { FailedCall } from "@/base-models/request";
import { field } from "@/framework/elements/api/fields/field";
import { viewModel } from "@/framework/screen";
import type { Bank } from "@/records/banks";
import { fetchLetter } from "@/records/letters-of-credit";
import { fetchBillProduct } from "@/records/trade-bills";
import type { Collection, CollectionProduct } from "@/records/trade-finance";
import { nls as errors } from "@/resources/nls/trade-finance-errors";
import { applicantFor } from "../trade-finance/applicant";
import { takenFrom } from "../trade-finance/beneficiary-fields";
import { dropLost, filled, goodsSent, lostBy, noAddress } from "../trade-finance/filled";
import { type BankPlaces, verifyBanks } from "../trade-finance/model";
import { productChoice } from "../trade-finance/product-choice";
import { fetchProducts } from "./model";

const newCollection = (currency: string): Collection => ({
  partyId: { value: "", displayValue: "" },
  branchId: "",
  productId: "",
  counterPartyName: "",
  counterPartyAddress: noAddress(),
  customerRefNo: "",
  bankRefNo: "",
  paymentType: "",
  lcRefNo: "",
  lcCustomer: null,
  swiftId: "",
  bankName: null,
  bankAddress: null,
  amount: { amount: null, currency },
  maturityDate: "",
  shipmentDetails: { source: "", loadingPort: "", destination: "", dischargePort: "", goodsCode: "", description: "" },
  goods: [],
  document: [],
  instructions: [],
  chargesBorneBy: "BYAPPLICANT",
  remarks: "",
  attachedDocuments: [],
});

/** An application for the collection of a bill, with the data that its fields need. */
export function collectionApplication(currency: string, saved: Partial<Collection> = {}) {
  const collection = observable(filled(newCollection(currency), saved));
  const unknownTo = ({ instructions = [] }: CollectionProduct) =>
    (collection.instructions ?? []).filter(({ id }) => !instructions.some((offered) => offered.id === id));
  const choice = productChoice({
    record: collection,
    fetchProducts,
    fetchProduct: fetchBillProduct,
    lostBy: (product) => [...lostBy(collection, product), ...unknownTo(product).map(({ description }) => description)],
    drop(product) {
      const gone = unknownTo(product);
      dropLost(collection, product);
      collection.instructions = collection.instructions?.filter((one) => !gone.includes(one));
    },
  });
  return viewModel({
    collection,
    known: applicantFor(collection),
    /** True if the bill is drawn under a letter of credit. */
    linked: !!collection.lcRefNo,
    beneficiary: takenFrom({ name: collection.counterPartyName, address: collection.counterPartyAddress, code: collection.swiftId }),
    collectingBank: null as Bank | null,
    choice,
    product: choice.product,

    opened() {
      this.known.opened();
      choice.opened();
    },
    get bank(): BankPlaces {
      return { code: field(collection, "swiftId"), bank: field(this, "collectingBank") };
    },
    /** All entries as one text. */
    get entered(): string {
      return JSON.stringify([collection, this.linked]);
    },
    /**
     * Checks the number of a letter of credit. Returns an error if the bank doesn't know it, or if it's an import, by which the customer
     * pays instead of being paid.
     */
    async checkLetter(lcNumber: string) {
      try {
        const { id, partyId, lcType } = await fetchLetter(lcNumber.trim(), undefined, { showMessage: false });
        if (lcType === "Import") return errors.bills.invalidLcNumber;
        if (collection.lcRefNo === lcNumber) runInAction(() => Object.assign(collection, { lcRefNo: id, lcCustomer: partyId }));
        return "";
      } catch (error) {
        if (error instanceof FailedCall && error.status >= 400 && error.status < 500) return errors.bills.invalidLcNumber;
        throw error;
      }
    },
    /** Looks up the letter of credit and the bank that were entered. Returns false if one is wrong. Shows the reason, also if it fails. */
    async verify() {
      const { lcRefNo } = collection;
      try {
        const wrong = this.linked && lcRefNo && (await this.checkLetter(lcRefNo));
        if (!wrong) return verifyBanks([this.bank]);
        showMessages(null, [wrong]);
        return false;
      } catch (error) {
        if (error instanceof FailedCall) showMessages(error);
        throw error;
      }
    },
  });
}

export type CollectionApplication = ReturnType<typeof collectionApplication>;

/** Returns the record to send. It only contains values that apply to the current choices. */
export function collectionRecord(
  application: Pick<CollectionApplication, "collection" | "linked" | "collectingBank"> & {
    product: { value?: { multiGoodsSupported: boolean } };
  },
): Collection {
  const { linked, collectingBank, product } = application;
  const collection = toJS(application.collection);
  const { swiftId } = collection;
  const bank = swiftId ? collectingBank : null;
  const { line1 = "", line2, line3, country } = bank?.branchAddress ?? {};
  return {
    ...collection,
    lcRefNo: (linked && collection.lcRefNo?.trim()) || null,
    lcCustomer: linked && collection.lcRefNo ? collection.lcCustomer : null,
    swiftId: swiftId || null,
    bankName: bank?.name ?? null,
    bankAddress: bank && { line1, line2, line3, country },
    ...goodsSent(collection, product.value),
  };
}
