export type KitUserType = "CORPORATE" | "RETAIL";

export type KitPasswordType = "LOGIN" | "TPIN";

/** A printed password that is assigned to a user only later. The app never shows the password itself. */
export interface PasswordKit {
  batchID: string;
  passwordRefNumber: string;
  userType: KitUserType;
  passwordType?: KitPasswordType;
  generated?: string;
  userAllocated?: string;
  partyId?: string;
}

/** A batch of letters with PINs that were printed for one branch. */
export interface PinBatch {
  batchId: string;
  branchId: string;
  branchName: string;
  createdBy?: string;
}
