/** A request for a locker that the branch still has to process. */
export interface LockerRequest {
  requestID: string;
  branchCode: string;
  branchName: string;
  dateOfRequest: string;
  roEmailID: string;
}
