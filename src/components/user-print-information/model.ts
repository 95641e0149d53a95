import type { Answer } from "@/base-models/request";
import { baseService, fetchList } from "@/base-models/service-base";
import { findPartyKey } from "@/records/parties";

export type Document = "LOGIN" | "TPIN";

/** A user whose passwords are to be sent, or were sent. */
export interface UserPrint {
  userID: string;
  userName: string;
  firstName: string;
  lastName?: string;
  emailId?: string;
  mobileNumber?: string;
  printStatus: "New" | "Reset" | "Printed";
  passwordTypes?: Document[];
}

export interface PrintCriteria {
  userType: string;
  userName: string;
  partyId: string;
  firstName: string;
  lastName: string;
  emailId: string;
  mobileNumber: string;
  fromDate: string;
  toDate: string;
  passwordGenerationType: string;
  /** `LOGIN`, `TPIN`, or both separated by a comma. */
  passwordType: string;
}

/** Finds users whose passwords are to be sent. Null if the party isn't known. */
export async function fetchUsersList(criteria: PrintCriteria): Promise<readonly UserPrint[] | null> {
  const partyId = await findPartyKey(criteria.partyId);
  if (partyId === undefined) return null;
  const query = {
    username: criteria.userName,
    partyId,
    firstName: criteria.firstName,
    lastName: criteria.lastName,
    mobileNumber: criteria.mobileNumber,
    emailId: criteria.emailId,
    userType: criteria.userType,
    passwordGenerationType: criteria.passwordGenerationType,
    passwordGenerationFromDate: criteria.fromDate,
    pswdGenerationToDate: criteria.toDate,
    isUserPasswordPrint: true,
    passwordType: criteria.passwordType,
  };
  const userPrintInformationDTOList: UserPrint[] = await fetchList("userPrintInformationDTOList", { url: "users", query });
  return userPrintInformationDTOList;
}

/** The passwords that the bank has printed or sent, and what the printing service needs for them. */
export interface Printed {
  userResponseDTOList?: { userID: string; firstName: string; lastName?: string; passwordType: Document }[];
  encrKey?: string;
  printFormat?: string;
  /** Date and time, URL-encoded. */
  currDate?: string;
}

export const printUsers = (userID: string[], userPrintDocs: Document[]): Promise<Answer<Printed>> =>
  baseService.add({ url: "userPrintInformation/print", body: { userID, userPrintDocs } });

/** Converts the bank's date and time, which has fourteen digits, e.g. to "2027-03-24 12:00:00". */
export const momentOf = (currDate = ""): string =>
  decodeURIComponent(currDate).replace(/^(\d{4})(\d\d)(\d\d)(\d\d)(\d\d)(\d\d)$/, "$1-$2-$3 $4:$5:$6");
