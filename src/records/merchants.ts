/** Somebody who may hand payments of his customers to the bank. */
export interface Merchant {
  merchantCode: string;
  merchantDescription: string;
  accountType: string;
  accountId: string;
  staticUrl: string;
  dynamicUrl?: string;
  isNew?: boolean;
}
