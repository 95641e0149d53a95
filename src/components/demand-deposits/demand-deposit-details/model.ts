import { fetchRecord } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import type { Account } from "@/records/accounts";
import type { nls } from "./texts";

/** The details of a current or savings account. */
export interface AccountDetails extends Account {
  openingDate?: string;
  jointHolders?: string[];
  modeOfOperation?: keyof typeof nls.demandDepositDetails.modeOfOperation | (string & {});
  relationship?: string;
  branchName?: string;
  branchAddress?: { line1: string; line2?: string; city: string; country: string };

  currentBalance?: Amount;
  netBalance?: Amount;
  unclearFunds?: Amount;
  lienAmount?: Amount;
  averageBalance?: Amount;
  averageMonthlyBalance?: Amount;
  averageQuarterlyBalance?: Amount;
  minimumBalance?: Amount;
  withdrawableBalance?: Amount;

  overdraftAllowed?: boolean;
  overdraftLimit?: Amount;
  /** The maximum that can be drawn against funds that aren't cleared yet. */
  advanceLimit?: Amount;
  /** True if money is taken from another account when this one runs short. */
  sweepIn?: boolean;
  sweepInAmount?: Amount;

  nomineeRegistered?: boolean;
  nominee?: { registrationNumber?: string; name: string };
  /** The average balance that the account needs over a month, and how much of it has been reached. */
  monthlyBalance?: { required: Amount; accumulated: Amount; remaining: Amount; shortfall: Amount };
}

export const fetchSpecificAccountDetail = (accNum: string): Promise<Partial<AccountDetails>> =>
  fetchRecord("demandDepositAccountDTO", { url: "accounts/demandDeposit/{accNum}" }, { accNum });
