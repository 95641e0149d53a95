import type { reportNames } from "@/records/reports";
import { dailyBalances, partyBeneficiaries, transactionSummary } from "./account-reports";
import { apiConsumption } from "./api-reports";
import { approvalRules, approvalWorkflows, partyUserGroups, pendingApprovals } from "./approval-reports";
import type { Content } from "./asked";
import { billerReconciliation, billerRegistration, billPayment } from "./biller-reports";
import { fileUsersBy, partyFileIdentifiers } from "./file-reports";
import { epiReconciliation } from "./merchant-reports";
import { complianceDeclaration, complianceDeclarationStatus } from "./tax-reports";
import { childRoleResources, userCreation, userSegments } from "./user-reports";
import { walletCreation, walletKyc, walletTransactionActivity, walletUserActivity } from "./wallet-reports";

/** The functions that create the reports, by report code. */
export const contents: Record<string, Content> = {
  A1: userCreation,
  A2: childRoleResources,
  A3: walletKyc,
  A4: walletCreation,
  A6: walletTransactionActivity,
  A7: approvalRules,
  A8: pendingApprovals,
  A9: partyFileIdentifiers,
  A10: partyBeneficiaries,
  A11: fileUsersBy("fileIdentifier"),
  A12: fileUsersBy("userName"),
  A13: partyUserGroups,
  A14: approvalWorkflows,
  A16: epiReconciliation,
  A17: billPayment,
  A18: billerReconciliation,
  A19: billerRegistration,
  A20: walletUserActivity,
  A21: userSegments,
  A22: apiConsumption,
  A23: complianceDeclaration,
  A24: complianceDeclarationStatus,
  C1: approvalWorkflows,
  C2: pendingApprovals,
  C3: partyFileIdentifiers,
  C4: partyBeneficiaries,
  C6: fileUsersBy("userName"),
  C7: partyUserGroups,
  U1: pendingApprovals,
  U2: partyBeneficiaries,
  U3: dailyBalances,
  U4: transactionSummary,
} satisfies Record<keyof typeof reportNames, Content>;
