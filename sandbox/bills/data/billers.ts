import type { Amount, WithRequired } from "@/base-models/values";
import type { Biller as AppBiller, BillerArea, BillerCategory, BillerSpecification, BillerType } from "@/records/billers";
import { inr } from "../../data/amounts";
import { keep } from "../../data/contents";
import { openKey, parties } from "../../data/parties";
import { picture, type Sign } from "../../data/pictures";
import { findOrRefuse } from "../../server/records";
import { seed, stored } from "../../server/state";

export type SourceKind = "CASA" | "CREDITCARD" | "DEBITCARD";

export interface Category extends Omit<BillerCategory, "logo" | "billerCount"> {
  /** The key of its icon among the uploaded files. */
  icon?: string;
}

/** A detail by which a biller identifies its customers. */
interface Specification extends BillerSpecification {
  label: string;
  priority: number;
}

/** A biller, including what customers don't see. */
export interface Biller
  extends Omit<
    WithRequired<AppBiller, "logo" | "sampleBill">,
    "specifications" | "paymentOptions" | "paymentMethodsList" | "areaCategoryDetails"
  > {
  specifications: Specification[];
  paymentOptions: AppBiller["paymentOptions"] & { autoPayBufferDays: number | null };
  paymentMethodsList: { paymentType: SourceKind }[];
  /** The categories and areas in which customers find it. */
  areaCategoryDetails: { categoryId: string; categoryName: string; operationalAreaId: string; areaName?: string }[];
  validationType: "AUTO" | "OFFLINE" | "ONLINE";
  validationUrl?: string;
  accountNumber?: string;
  address: Partial<Record<"line1" | "line2" | "line3" | "city" | "state" | "country" | "zipCode", string>>;
}

/** Icons by name: their colour and what they show. */
const icons = {
  power: ["b7791f", "power"],
  mobile: ["2b6cb0", "gadget"],
  insurance: ["2f855a", "umbrella"],
  logo: ["6b46c1", "disc"],
  bill: ["9aa5b1", "bill"],
} satisfies Record<string, [string, Sign]>;
const pictureId = (name: keyof typeof icons) => `91000000${Object.keys(icons).indexOf(name)}0`;

/** The categories aren't stored in the order of their priority. */
export const categories = stored((): Category[] => [
  { id: "11", name: "Mobile", priority: 2, icon: pictureId("mobile") },
  { id: "12", name: "Electricity", priority: 1, icon: pictureId("power") },
  { id: "13", name: "Insurance", priority: 4, icon: pictureId("insurance") },
  { id: "14", name: "Water", priority: 3 },
  { id: "15", name: "Schools and Colleges", priority: 5 },
]);

export const areas = stored((): BillerArea[] => [
  { id: "21", areaName: "Western Maharashtra" },
  { id: "22", city: "Pune", state: "Maharashtra", country: "India" },
  { id: "23", country: "Singapore" },
  { id: "24", city: "Coimbatore", state: "Tamil Nadu" },
]);

const label = (id: string, text: string, more: Partial<Specification> = {}): Specification => ({
  id,
  label: text,
  datatype: "NUMERIC",
  required: true,
  maxLength: 10,
  priority: 1,
  ...more,
});

function biller(id: string, name: string, type: BillerType, category: string, area: string, more: Partial<Biller> = {}): Biller {
  const presents = type.startsWith("PRESENTMENT");
  return {
    id,
    name,
    type,
    currency: "INR",
    status: "ACTIVE",
    logo: null,
    sampleBill: presents ? openKey(pictureId("bill")) : null,
    specifications: [label(`${id}1`, "Consumer Number")],
    paymentMethodsList: [{ paymentType: "CASA" }, { paymentType: "CREDITCARD" }, { paymentType: "DEBITCARD" }],
    areaCategoryDetails: [{ categoryId: category, categoryName: findOrRefuse(categories, category).name, operationalAreaId: area }],
    validationType: "AUTO",
    address: { line1: "1 Market Road", city: "Pune", state: "Maharashtra", country: "IN", zipCode: "411001" },
    ...more,
    paymentOptions: {
      partPayment: false,
      excessPayment: false,
      latePayment: false,
      quickBillPayment: type !== "RECHARGE",
      quickRecharge: type === "RECHARGE",
      autoPayBufferDays: presents ? 2 : null,
      ...more.paymentOptions,
    },
  };
}

const terms = (more: Partial<Biller["paymentOptions"]>) => more as Biller["paymentOptions"];

export const billers = stored((): Biller[] => [
  biller("301", "Lakeside Power", "PRESENTMENT", "12", "21", { logo: openKey(pictureId("logo")) }),
  biller("302", "Hilltop Electricity", "PRESENTMENT", "12", "22", { paymentOptions: terms({ latePayment: true, partPayment: true }) }),
  biller("303", "River Valley Water Board", "PRESENTMENT_PAYMENT", "14", "22", {
    paymentOptions: terms({ latePayment: true, excessPayment: true }),
    specifications: [
      label("3031", "Connection Number", { datatype: "ALPHANUMERIC", maxLength: 12 }),
      label("3032", "Ward", { datatype: "TEXT", required: false, priority: 2 }),
    ],
  }),
  biller("304", "Banyan Life Insurance", "PAYMENT", "13", "22", {
    paymentMethodsList: [{ paymentType: "DEBITCARD" }, { paymentType: "CREDITCARD" }],
    specifications: [
      label("3041", "Policy Number", { datatype: "ALPHANUMERIC", maxLength: 15 }),
      label("3042", "Date of Birth", { datatype: "DATE", maxLength: null, priority: 2 }),
    ],
  }),
  biller("305", "Kite Mobile", "RECHARGE", "11", "21", { specifications: [label("3051", "Mobile Number")] }),
  biller("306", "Harbour Telecom", "PAYMENT", "11", "23", { currency: "SGD", paymentMethodsList: [{ paymentType: "CASA" }] }),
  biller("307", "Old Town Gas and Electricity", "PRESENTMENT", "12", "21", { status: "INACTIVE" }),
  biller("308", "Sparrow Mobile", "RECHARGE", "11", "21", {
    specifications: [label("3081", "Mobile Number", { required: false }), label("3082", "Customer Id", { required: false, priority: 2 })],
  }),
  biller("309", "The Textile Workers' Mutual Health and Accident Insurance Society of Coimbatore", "PAYMENT", "13", "24"),
]);

/** Top-ups that a biller offers. */
export const plans = stored((): { id: string; billerId: string; description: string; amount: Amount }[] => [
  { id: "401", billerId: "305", description: "1.5 GB a day for 28 days", amount: inr(299) },
  { id: "402", billerId: "305", description: "2 GB a day for 84 days", amount: inr(859) },
  { id: "403", billerId: "308", description: "Talk time", amount: inr(99.5) },
]);

seed(() => {
  for (const [name, shown] of Object.entries(icons) as [keyof typeof icons, [string, Sign]][])
    keep(parties.bank.id.value, `${name}.png`, "image/png", picture(...shown), pictureId(name));
});
