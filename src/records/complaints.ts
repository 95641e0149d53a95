/**
 * Describes a complaint and, in the type that extends it, what is known once it's registered.
 */
export interface Complaint {
  accountNo: string;
  broadcodeId: string;
  subjectId: string;
  description: string;
  state: string;
  branchOffice: string;
}

/** A complaint as the bank keeps it. */
export interface RegisteredComplaint extends Complaint {
  complaintRefNO: string;
  nature: string;
  subject: string;
  date: string;
  status: "OPEN" | "CLOSED";
  /**
   * Not tied to `status` by the type, so it can be missing even for `CLOSED`.
   */
  closingDate?: string;
  custSupportComment?: string;
}
