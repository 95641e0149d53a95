/*
 * Compares two lists of calls: those that `writtenChanges` returns, and those accounted for by the
 * tests. The second is put together from the source text of the neighbouring `edited-whole-*`
 * files, where each `call` is found by its spelling, and from `others`, which has the remaining
 * calls under the reason why they have no test there. Both are sorted and compared as plain
 * strings, so their order doesn't matter but spelling and number do. As the neighbours are only
 * read as text, this test doesn't run them, and it can pass while one of them fails.
 */
import { expect, test } from "vitest";
import { byVersion, writtenChanges } from "@/test/contract";

/**
 * Vite replaces this call with the contents of the matching files, so its arguments have to be
 * literals. `?raw` gives the text instead of running the file, and `eager` gives it at once
 * instead of a function that loads it, which the synchronous `match` below needs. A new file such
 * as `edited-whole-retail.test.ts` is picked up by its name alone. The hyphen in the pattern keeps
 * this file out: its own regular expression contains the text it searches for, and would add `)[^`
 * to the calls.
 */
const tried = Object.values(import.meta.glob<string>("./edited-whole-*.test.ts", { query: "?raw", import: "default", eager: true }));

/** Calls that those files don't test, by the reason. */
const others = {
  "sets a value, whatever the previous one was": `
    PUT cz/v1/MobileAppRegistration/resetmpin
    PUT cz/v1/MobileAppRegistration/resettpin
    PUT cz/v1/brimdigital/users/{userName}
    PUT cz/v1/credentials/lockUnlockTxnPin
    PATCH cz/v1/creditCardRegistrations/customers
    PUT cz/v1/creditCards/{creditCardId}/renewal
    PATCH cz/v1/digisign/deEnroll
    PUT cz/v1/digisign/requests/{userId}
    PUT cz/v1/financialTransaction/facility
    PUT cz/v1/me/userAlias
    PUT cz/v1/mobileBanking/block
    PUT cz/v1/mobileBanking/mpin
    PATCH cz/v1/pinMailer/print
    PUT cz/v1/preprintpassword/mapUser
    PUT cz/v1/preprintpassword/print
    PUT cz/v1/transactionPassword
    PUT cz/v1/transactionPassword/lock
    PUT cz/v1/transactionPassword/unlock
    PUT ext/v1/invoice/{invoiceNo}/status
    PUT ext/v1/liquidityManagement/structure/{structureId}/{deed}
    PUT v1/accounts/cards/credit/{cardId}/preferences/eStatement
    PUT v1/accounts/cards/credit/{creditCardId}/billcycle
    PUT v1/accounts/cards/credit/{creditCardId}/credentials
    PUT v1/accounts/cards/credit/{creditCardId}/status
    PUT v1/accounts/cards/credit/{creditCard}/internationalusage
    PUT v1/accounts/demandDeposit/{accountId}/debitCards/{cardNo}/internationalusage/
    PATCH v1/accounts/demandDeposit/{accountId}/issuedCheques
    PUT v1/accounts/deposit/{accountId}
    PUT v1/accounts/{accountId}/nickname
    PUT v1/credentials/changeCredentials
    PUT v1/expenditures/{transactionId}
    PUT v1/expenditures/{transactionId}/{subSequenceId}/splitTransactions
    PATCH v1/externalBankAccounts/{accNo}
    PUT v1/goals/{goalId}
    PUT v1/helpDeskSession
    PUT v1/mailbox/alerts/{id}
    PUT v1/mailbox/mailers/{mapId}
    PUT v1/mailbox/mails/{linkedParentMessageId}
    PUT v1/me/credentials
    PUT v1/me/party
    PUT v1/me/securityQuestion
    PUT v1/me/thirdPartyConsents
    PUT v1/payments/upiService
    PATCH v1/servicerequest/{serviceId}
    PUT v1/smsbanking/pinRegistration
    PUT v1/wallets/{walletId}/profile
    PUT v1/workflows/{workFlowId}/activation`,
  "continues what the user has just requested, or was shown": `
    PATCH cz/v1/form15gh/confirm/{reqId}
    PUT cz/v1/form15gh/verify/{reqId}
    PUT cz/v1/tdredeempolicy/{accountId}/amend
    PUT cz/v1/tdredeempolicy/{accountId}/redeem
    PUT v1/bankguarantees/{id}/documents
    PUT v1/letterofcredits/{lcId}/documents
    PATCH v1/me/emailVerification/validateAndResend/{id}
    PUT v1/me/emailVerification/validateAndResend/{id}/authentication
    PUT v1/mobileClient/validateDevice
    PATCH v1/payments/claims/{paymentId}
    PATCH v1/payments/drafts/domestic/{paymentId}
    PATCH v1/payments/drafts/international/{paymentId}
    PATCH v1/payments/fundRequests/{id}
    PATCH v1/payments/instructions/{instructionId}
    PATCH v1/payments/payeeGroup/{groupId}/payees/{payeeType}/{payeeId}
    PUT v1/payments/payeeGroup/{groupId}/payees/{payeeType}/{payeeId}/authentication
    PATCH v1/payments/payouts/domestic/{paymentId}
    PATCH v1/payments/payouts/international/{paymentId}
    PATCH v1/payments/transfers/creditCard/{paymentId}
    PUT v1/payments/transfers/creditCard/{paymentId}/authentication
    PATCH v1/payments/transfers/internal/{paymentId}
    PATCH v1/payments/transfers/peerToPeer/{paymentId}
    PATCH v1/payments/transfers/self/{paymentId}
    PATCH v1/payments/transfers/upi/requests/{requestId}
    PATCH v1/payments/transfers/upi/{paymentId}
    PUT v1/registration/prospect/notification/{notificationId}
    PATCH v1/registration/prospect/varificationCode/validateAndResend/{id}
    PUT v1/registration/prospect/varificationCode/validateAndResend/{id}/authentication
    PATCH v1/registration/{registrationId}
    PUT v1/registration/{registrationId}/authentication
    PATCH v1/transactions/{transactionId}
    PUT v1/transactions/{transactionId}/entries
    PUT v1/wallets/kyc/external
    PATCH v1/wallets/registration/securityCode/email
    PUT v1/wallets/registration/securityCode/email/authentication
    PUT v1/wallets/registration/securityCode/mobile
    PUT v1/wallets/registration/securityCode/mobile/authentication
    PATCH v1/wallets/transfer/external/{paymentId}
    PUT v1/wallets/{transactionReferenceNo}/credit`,
  "is sent by a form that passes its baseline, like the forms that are tested": `
    PUT cz/v1/adminCreateMap/{branchCode}
    PUT cz/v1/smsLanguage/{accountId}
    PUT cz/v1/sweepOrders/in/{id}
    PUT cz/v1/userSegmentProductMap/{category}
    PUT ext/v1/invoice/{invoiceRefNo}
    PUT v1/accommodationTypes
    PUT v1/accounts/cards/credit/{creditCardId}/limit
    PUT v1/accounts/cards/credit/{creditCardId}/repayment
    PUT v1/accounts/demandDeposit/{accountId}/debitCards/{cardNo}/limits/
    PUT v1/alertSubscriptions/{moduleId}
    PUT v1/authenticationMaintenances
    PUT v1/bankguarantees/{id}
    PUT v1/bills/{id}
    PUT v1/brands/{brandId}
    PUT v1/categories/{categoryId}
    PUT v1/configurations/base/{category}/properties
    PUT v1/configurations/dms/{category}/properties
    PUT v1/configurations/error/{category}/properties
    PUT v1/configurations/info/{category}/properties
    PUT v1/configurations/restservices/{serviceId}/properties
    PUT v1/configurations/variable/{category}/properties
    PUT v1/configurations/webservices/{category}/properties
    PUT v1/dealers
    PUT v1/expenditures/spendUserCategories/{categoryId}
    PUT v1/financialAssetTypes
    PUT v1/financialExpenseTypes
    PUT v1/financialIncomeTypes
    PUT v1/financialLiabilityTypes
    PUT v1/letterofcredits/{lcId}
    PUT v1/me/customLimitPackage
    PUT v1/me/party/accountAccess
    PUT v1/me/party/attributeAccess/{accessId}
    PUT v1/me/preferences
    PUT v1/parties/{partyId}/preferences/accountAccess
    PUT v1/parties/{partyId}/preferences/attributeAccess/{accessId}
    PUT v1/parties/{partyId}/relations/accountAccess/{relatedPartyId}
    PUT v1/payments/debtors/{id}
    PUT v1/payments/registeredBillers/{billerId}/relations/{relationshipNumber}
    PUT v1/productTypes
    PUT v1/relationships/matrix
    PUT v1/users/{userId}/accountAccess/{relatedPartyId}
    PUT v1/virtualPaymentAddresses/{vpaId}
    PUT v1/workflows/{workFlowId}`,
  "contains the version of its record": `
    PUT v1/budget/{budgetId}
    PUT v1/payments/globalPayees/{aliasValue}`,
  "is read and written at the same address, so the bank compares versions: all tests check that these are sent": byVersion.join("\n"),
  "belongs to an application that is still being filled in": `
    PUT v1/submissions/{submissionId}
    PUT v1/submissions/{submissionId}/applicants/{applicantId}
    PUT v1/submissions/{submissionId}/applicants/{applicantId}/accountConfiguration/loans
    PUT v1/submissions/{submissionId}/applicants/{applicantId}/accountConfiguration/loans/confirm
    PUT v1/submissions/{submissionId}/applicants/{applicantId}/accountConfiguration/loans/preferences
    PUT v1/submissions/{submissionId}/applicants/{applicantId}/financialProfile/assets/{id}
    PUT v1/submissions/{submissionId}/applicants/{applicantId}/financialProfile/expenses/{id}
    PUT v1/submissions/{submissionId}/applicants/{applicantId}/financialProfile/incomes/{id}
    PUT v1/submissions/{submissionId}/applicants/{applicantId}/financialProfile/liabilities/{id}
    PUT v1/submissions/{submissionId}/applicants/{applicantId}/otherDetails
    PUT v1/submissions/{submissionId}/applications/{applicationId}/balanceTransfer
    PUT v1/submissions/{submissionId}/applications/{applicationId}/cardHolderPreferences
    PUT v1/submissions/{submissionId}/applications/{applicationId}/configuration
    PUT v1/submissions/{submissionId}/applications/{applicationId}/deliveryPreferences
    PUT v1/submissions/{submissionId}/applications/{applicationId}/fees
    PUT v1/submissions/{submissionId}/applications/{applicationId}/membership
    PUT v1/submissions/{submissionId}/applications/{applicationId}/offers/{status}
    PUT v1/submissions/{submissionId}/applications/{applicationId}/repayment
    PATCH v1/submissions/{submissionId}/coApplicants/{userId}/verificationCode
    PUT v1/submissions/{submissionId}/coApplicants/{userId}/verificationCode/authentication
    PUT v1/submissions/{submissionId}/creditCardApplications/addOnCards
    PUT v1/submissions/{submissionId}/creditCardApplications/balanceTransfer
    PUT v1/submissions/{submissionId}/fundingTable
    PUT v1/submissions/{submissionId}/settlementDetails`,
};

// Fails in both directions: if a call of `writtenChanges` is neither tested nor listed, and if a
// test or list still has one that is no longer there. Moving a call from `others` to a test means
// deleting its line here. If `PUT v1/brands/{brandId}` got a test and kept its line, it would be
// in `calls` twice. Only the values of `others` are used, so a reason is never checked against the
// code; whoever adds a line has to make sure that it applies.
test("every PUT and PATCH call is tested for overwriting other users' changes, or listed with a reason why it isn't", () => {
  // The lookbehind leaves `call: "` out of the match, which then runs up to the closing quote. A
  // file without any call gives null, hence the empty array. In `others`, a match starts at the
  // first capital P of a line and ends with the line, so the indentation is dropped, but a space
  // after the address would be kept and make it differ. Each text there needs at least one call:
  // for an empty one, `match` returns null, which would end up in the list. `byVersion` is joined
  // with line breaks to fit the same pattern.
  const calls = [
    ...tried.flatMap((text) => text.match(/(?<=call: ")[^"]+/g) ?? []),
    ...Object.values(others).flatMap((text) => text.match(/P.+/g)!),
  ];
  // `toSorted` returns new arrays, so the one from `writtenChanges` keeps its order. Duplicates
  // aren't removed on either side. Addresses have to agree to the last character: `{creditCard}`
  // and `{creditCardId}` are different here, and so is an address with a slash at its end, such as
  // that of `internationalusage/` for debit cards, from one without.
  expect(calls.toSorted()).toEqual(writtenChanges().toSorted());
});
