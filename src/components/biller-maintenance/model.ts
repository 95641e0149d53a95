import { enumeration, valuesAsCodes } from "@/base-models/calls/enumeration";
import { localCurrency } from "@/base-models/money";
import type { Answer } from "@/base-models/request";
import { baseService, fetchList } from "@/base-models/service-base";
import { uploadOnce } from "@/framework/elements/api/calls/contents";
import type { SourceKind } from "@/records/accounts";
import { type Biller, type BillerSpecification, type BillerType, fetchBiller } from "@/records/billers";
import type { nls } from "./biller-onboarding.texts";

/** The form's record of a biller. */
export interface BillerForm {
  /** Missing while the biller is new. */
  id?: string;
  name: string;
  type: BillerType | "";
  currency: string;
  status: "ACTIVE" | "INACTIVE";
  categoryId: string;
  categoryName?: string;
  areaName: string;
  /** The category and place as stored at the bank, with the ID by which customers find the biller there. */
  place?: StoredBiller["areaCategoryDetails"][number];
  /** The other categories and places in which customers find the biller. */
  otherPlaces: StoredBiller["areaCategoryDetails"];
  /** IDs of the stored pictures. `logoFile` and `sampleFile` contain newly chosen ones. */
  logo: string | null;
  sampleBill: string | null;
  logoFile: File[];
  sampleFile: File[];
  address: Record<"line1" | "line2" | "line3" | "city" | "state" | "country" | "zipCode", string>;
  specifications: Label[];
  allowed: Allowed[];
  methods: SourceKind[];
  autoPayBufferDays: number | null;
  /** Null if the bank didn't return it. It may be stored all the same, so no empty value is sent back. */
  accountNumber: string | null;
  validationType: "AUTO" | "OFFLINE" | "ONLINE";
  validationUrl: string | null;
}

export interface Label {
  id?: string;
  sequenceId?: number;
  label: string;
  datatype: BillerSpecification["datatype"];
  requirement: "MANDATORY" | "OPTIONAL";
  maxLength: number | null;
}

type Allowed = keyof typeof nls.allowed;

/** The names of the payment options, in the order in which they are shown. */
const terms: Record<Allowed, Exclude<keyof Biller["paymentOptions"], "autoPayBufferDays">> = {
  PART: "partPayment",
  EXCESS: "excessPayment",
  LATE: "latePayment",
  QUICK_PAY: "quickBillPayment",
  QUICK_RECHARGE: "quickRecharge",
};

export const newBiller = (): BillerForm => ({
  name: "",
  type: "",
  currency: localCurrency(),
  status: "ACTIVE",
  categoryId: "",
  areaName: "",
  otherPlaces: [],
  logo: null,
  sampleBill: null,
  logoFile: [],
  sampleFile: [],
  address: { line1: "", line2: "", line3: "", city: "", state: "", country: "IN", zipCode: "" },
  specifications: [],
  allowed: [],
  methods: [],
  autoPayBufferDays: null,
  accountNumber: "",
  validationType: "AUTO",
  validationUrl: "",
});

/**
 * A new label has no data type, so that the staff have to choose one. Most identifiers contain digits, which the type for text doesn't
 * accept.
 */
export const newLabel = (): Label => ({ label: "", datatype: "" as Label["datatype"], requirement: "MANDATORY", maxLength: null });

/** A biller as returned to the bank's staff, with details that customers don't see. */
interface StoredBiller extends Omit<Biller, "areaCategoryDetails"> {
  areaCategoryDetails: readonly { categoryId: string; categoryName?: string; areaName?: string; operationalAreaId?: string }[];
  paymentOptions: Biller["paymentOptions"] & { autoPayBufferDays?: number | null };
  address?: Partial<BillerForm["address"]>;
  accountNumber?: string;
  validationType?: BillerForm["validationType"];
  validationUrl?: string;
  /** The biller's business unit, which the bank knows by itself. */
  determinantValue?: string;
}

export function formOf(biller: SentBiller): BillerForm {
  const {
    specifications = [],
    paymentOptions,
    paymentMethodsList = [],
    areaCategoryDetails = [],
    address,
    logo,
    sampleBill,
    billerId,
    determinantValue: _,
    ...rest
  } = biller;
  const [place, ...otherPlaces] = areaCategoryDetails;
  const blank = newBiller();
  return {
    ...blank,
    accountNumber: null,
    validationUrl: null,
    id: billerId,
    ...rest,
    logo: logo?.value ?? null,
    sampleBill: sampleBill?.value ?? null,
    categoryId: place?.categoryId ?? "",
    categoryName: place?.categoryName,
    areaName: place?.areaName ?? "",
    place,
    otherPlaces,
    address: { ...blank.address, ...address },
    specifications: specifications.map(({ label, required, maxLength = null, ...known }) => ({
      ...known,
      maxLength,
      label: label ?? "",
      requirement: required ? "MANDATORY" : "OPTIONAL",
    })),
    allowed: (Object.keys(terms) as Allowed[]).filter((code) => paymentOptions?.[terms[code]]),
    methods: paymentMethodsList.map(({ paymentType }) => paymentType),
    autoPayBufferDays: paymentOptions?.autoPayBufferDays ?? null,
  };
}

export const oneBiller = { url: "billers/{billerId}" } as const;

export const fetchBillerDetails = async (billerId: string): Promise<BillerForm> => formOf(await fetchBiller(billerId));

const purpose = { moduleIdentifier: "BILLER" };

/** A picture by its ID. If there is no picture, the ID is null. */
interface Picture {
  value: string | null;
  displayValue?: string | null;
}

/** Returns the key of a picture. A newly chosen one is uploaded first, but only once. */
const pictureKey = async ([file]: readonly File[], present: SentBiller["logo"]) =>
  file ? pictureOf((await uploadOnce(file, purpose)).contentId.value) : present;

/** A biller as it's sent. Newly chosen pictures are uploaded before. */
interface SentBiller
  extends Partial<Omit<StoredBiller, "type" | "specifications" | "logo" | "sampleBill">>,
    Partial<Pick<BillerForm, "logoFile" | "sampleFile">> {
  billerId?: string;
  logo?: Picture | null;
  sampleBill?: Picture | null;
  specifications?: readonly (Omit<BillerSpecification, "id"> & { id?: string; sequenceId?: number; priority?: number })[];
  /** Only for a new biller. The type can't be changed later. */
  type?: BillerForm["type"];
}

const pictureOf = (value: string | null): Picture => ({ value, displayValue: value });

export function sentOf(form: BillerForm): SentBiller {
  const { id, type, categoryId, categoryName, areaName, place, otherPlaces, ...others } = form;
  const { specifications, allowed, methods, autoPayBufferDays, accountNumber, validationUrl, ...rest } = others;
  const isThere = place?.categoryId === categoryId && place.areaName === areaName;
  return {
    ...rest,
    accountNumber: accountNumber ?? undefined,
    validationUrl: (form.validationType === "ONLINE" && validationUrl) || undefined,
    ...(id ? { billerId: id } : { type }),
    sampleBill: pictureOf(form.sampleBill),
    logo: pictureOf(form.logo),
    specifications: specifications.map(({ requirement, ...label }, at) => ({
      ...label,
      required: requirement === "MANDATORY",
      priority: at + 1,
      maxLength: label.datatype === "DATE" && !id ? null : label.maxLength,
    })),
    paymentOptions: {
      ...(Object.fromEntries(Object.entries(terms).map(([code, flag]) => [flag, allowed.includes(code as Allowed)])) as Record<
        (typeof terms)[Allowed],
        boolean
      >),
      autoPayBufferDays,
    },
    paymentMethodsList: methods.map((paymentType) => ({ paymentType })),
    areaCategoryDetails: [isThere ? place : { categoryId, categoryName, areaName }, ...otherPlaces],
  };
}

/** Uploads new pictures, then sends the biller. */
export async function saveBiller(biller: SentBiller): Promise<Answer<{ biller?: { id: string } }>> {
  const { billerId, logoFile = [], sampleFile = [], ...rest } = biller;
  const sampleBill = await pictureKey(sampleFile, biller.sampleBill);
  const logo = await pictureKey(logoFile, biller.logo);
  const body = { ...rest, id: billerId, sampleBill, logo };
  return billerId ? baseService.update({ ...oneBiller, body }, { billerId }) : baseService.add({ url: "billers", dedupeKey: [], body });
}

export const deleteBiller = (billerId: string): Promise<Answer> => baseService.remove(oneBiller, { billerId });

export const fetchCurrency = (): Promise<readonly { code: string; description: string }[]> =>
  fetchList("currencyList", { url: "billers/currencies" });

/** The ways in which a biller can be paid, with the bank's descriptions. */
export const fetchPaymentMethods = async () => valuesAsCodes(await enumeration("billerPaymentMethods"));
