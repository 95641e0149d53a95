import { dropdown } from "@/base-models/calls/enumeration";
import type { Answer, Numbered } from "@/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";

/** The buyer of exports, a payee abroad, a supplier of imports, and who is paid by letters of credit. */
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
  /** "S" where the bank has no SWIFT code and is reached through another. */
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

/** The bank leaves out what is empty. */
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

/** A beneficiary by his number alone, as a request to delete it names it. */
export async function findBeneficiary(beneId: string): Promise<ForexBeneficiary | undefined> {
  const lists = await Promise.all((await fetchTypes()).map(({ code }) => searchBeneficiaries(code)));
  return lists.flat().find((one) => one.beneId === beneId);
}

/** What the bank has made of a beneficiary, once nobody else has to approve it. */
export type Taken = Answer<{ fxbeneficiaryDTO?: { beneId?: string }; refernceNumber?: string }>;

/** The number that these services tell is the one to quote. */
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
