/** A request that waits for the branch. */
export interface LockerRequest {
  requestID: string;
  branchCode: string;
  branchName: string;
  dateOfRequest: string;
  roEmailID: string;
}
