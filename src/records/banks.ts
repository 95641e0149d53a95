import type { PostalAddress } from "@/records/locations";

/** A bank's branch as a clearing network knows it. */
export interface Bank {
  code: string;
  name: string;
  branchName?: string;
  branchAddress: Partial<PostalAddress>;
  city?: string;
  state?: string;
  country?: string;
}
