export type KitUserType = "CORPORATE" | "RETAIL";

export type KitPasswordType = "LOGIN" | "TPIN";

/** A password on paper that was made before anybody knew for whom. Nobody sees it here. */
export interface PasswordKit {
  batchID: string;
  passwordRefNumber: string;
  userType: KitUserType;
  passwordType?: KitPasswordType;
  generated?: string;
  userAllocated?: string;
  partyId?: string;
}

/** Letters with PINs that were made for one branch. */
export interface PinBatch {
  batchId: string;
  branchId: string;
  branchName: string;
  createdBy?: string;
}
