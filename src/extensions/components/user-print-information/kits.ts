import type { Answer } from "@/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";
import { optionsOf } from "@/framework/elements/api/display/options";
import type { KitPasswordType, KitUserType, PasswordKit } from "@/records/password-kits";
import { nls } from "./pre-print.texts";

export const userTypes = optionsOf(nls.userTypes);
export const passwordTypes = optionsOf(nls.passwordTypes);

export interface KitCriteria {
  userType: KitUserType | "";
  passwordType: KitPasswordType | "";
  batchId: string;
  fromDate: string;
  toDate: string;
  passwordRefNumber?: string;
  partyId?: string;
  userAllocated?: string;
  /** "Y" for passwords that are assigned to a user, "N" for those that aren't. */
  status?: "Y" | "N" | "";
}

const version = "cz/v1";

export async function fetchKits(printstatus: "Y" | "N", criteria: KitCriteria): Promise<readonly PasswordKit[]> {
  const {
    userType,
    passwordType,
    batchId,
    fromDate,
    toDate,
    passwordRefNumber = "",
    partyId = "",
    userAllocated = "",
    status = "",
  } = criteria;
  const query = { passwordType, fromDate, toDate, batchId };
  const kits: readonly PasswordKit[] = await fetchList("prePrintDTOs", {
    url: "preprintpassword/listpreprintpassword",
    query:
      printstatus === "Y"
        ? { userType, ...query, printstatus, status, passwordRefNumber, partyId, userAllocated }
        : { userType, ...query, printstatus, status: "N" },
    version,
  });
  return kits.map((kit) => ({ ...(passwordType && { passwordType }), ...kit })); // the bank may omit the type that was searched for
}

export interface Batch {
  userType: KitUserType | "";
  passwordType: KitPasswordType | "";
  noOfPasswords: number | null;
}

export const generateKits = (batch: Batch): Promise<Answer<{ batchId?: string }>> =>
  baseService.add({ url: "preprintpassword", version, body: batch });

/** Sends passwords to the bank's printing service. The response contains those that it has accepted. */
export const printKits = (kits: readonly PasswordKit[]): Promise<Answer<{ prePrintDTOs?: PasswordKit[] }>> => {
  const prePrintDTOs = kits.map(({ passwordRefNumber, userType, userAllocated = "" }) => ({ passwordRefNumber, userType, userAllocated }));
  return baseService.update({ url: "preprintpassword/print", version, body: { prePrintDTOs } });
};

/**
 * Returns "N" if the printed password with this number is available, and "Y" if it's already assigned to a user. Nothing is returned if
 * there is none.
 */
export const fetchAssigned = (passwordRefNo: string): Promise<string | undefined> =>
  fetchRecord("isAssigned", {
    url: "pinMailer/checkAvaibility",
    query: { passwordRefNo },
    version,
    optional: true,
  });

export interface KitMapping {
  userId: string;
  passwordRefNumber: string;
  passwordType: KitPasswordType | "";
}

export const mapKit = ({ userId, passwordRefNumber, passwordType }: KitMapping): Promise<Answer> =>
  baseService.update({ url: "preprintpassword/mapUser", version, body: { userId, passwordRefNumber, passwordType } });
