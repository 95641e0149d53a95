import { dropdown } from "@/base-models/calls/enumeration";
import type { Answer, Numbered } from "@/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";

/**
 * The buyer of exports (EDB), the payee of an international transfer (FTB), the supplier of imports (IDB) or the beneficiary of a letter of
 * credit (LCB).
 */
export type BeneficiaryType = "EDB" | "FTB" | "IDB" | "LCB";

const texts = {
  beneShrtNam: "",
  beneNam: "",
  addr1: "",
  addr2: "",
  countryNam: "",
  zipCod: "",
  collectionBankNam: "",
  collectionBankSwift: "",
  collectionBankAddr1: "",
  collectionBankAddr2: "",
  collectionBankCountryNam: "",
  beneAcct: "",
  beneBankNam: "",
  /** "S" if the beneficiary's bank has no SWIFT code and is reached through another bank. */
  flgIntermediaryBank: "",
  beneSwiftCod: "",
  intermediaryBankAddr1: "",
  intermediaryBankAddr2: "",
  intermediaryBankCountryNam: "",
  intermediaryBankClearingCod: "",
  intermediaryBankNam: "",
  intermediaryBankSwiftCod: "",
  beneContactNo: "",
  beneEmail: "",
  advisingBankNam: "",
  advisingBankSwiftCod: "",
  advisingBankaddr1: "",
  advisingBankAddr2: "",
  advisingBankCountryNam: "",
};

export type FieldName = keyof typeof texts;

export interface ForexBeneficiary extends Record<FieldName, string> {
  beneId: string;
  beneficiaryType: BeneficiaryType | "";
}

const version = "cz/v1";

/** Returns the record with all members, as the bank omits empty ones. */
export const whole = (record?: Partial<ForexBeneficiary>): ForexBeneficiary => ({ ...texts, beneId: "", beneficiaryType: "", ...record });

export const newBeneficiary = () => whole();

export const fetchTypes = () => dropdown("DMS_FOR_EX_BENE_TYPE");

export async function searchBeneficiaries(type: string): Promise<readonly ForexBeneficiary[]> {
  const fxbeneficiaryDTOList: Partial<ForexBeneficiary>[] = await fetchList("fxbeneficiaryDTOList", {
    url: "dms/beneficiary",
    query: { beneficiaryType: type },
    version,
  });
  return fxbeneficiaryDTOList.map(whole);
}

export const fetchBeneficiary = async (type: string, beneId: string): Promise<ForexBeneficiary> =>
  whole(await fetchRecord("fxbeneficiaryDTO", { url: "dms/beneficiary/{type}/{beneId}", version }, { type, beneId }));

/** Finds a beneficiary by ID alone, as a request to delete one doesn't contain the type. */
export async function findBeneficiary(beneId: string): Promise<ForexBeneficiary | undefined> {
  const lists = await Promise.all((await fetchTypes()).map(({ code }) => searchBeneficiaries(code)));
  return lists.flat().find((one) => one.beneId === beneId);
}

/** The response to a change of a beneficiary. It only contains the beneficiary if the change doesn't await approval. */
export type Taken = Answer<{ fxbeneficiaryDTO?: { beneId?: string }; refernceNumber?: string }>;

/** Replaces the usual reference number by the one that these services return, as that's the one to quote. */
async function numbered(answer: Promise<Taken>): Promise<Taken> {
  const taken = await answer;
  const { refernceNumber: referenceNumber } = taken;
  return referenceNumber ? Object.assign(taken, { status: { ...(taken as Numbered).status, referenceNumber } }) : taken;
}

export function saveBeneficiary({ beneId, ...beneficiary }: Partial<ForexBeneficiary>): Promise<Taken> {
  const address = { url: "dms/beneficiary", version } as const;
  return numbered(
    beneId
      ? baseService.update({ ...address, body: { beneId, ...beneficiary } })
      : baseService.add({ ...address, dedupeKey: [beneficiary.beneAcct], body: beneficiary }),
  );
}

export const oneBeneficiary = { url: "dms/beneficiary/{beneId}", version } as const;

export const deleteBeneficiary = (beneId: string): Promise<Taken> => numbered(baseService.remove(oneBeneficiary, { beneId }));
