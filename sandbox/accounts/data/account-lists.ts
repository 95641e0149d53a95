import type { Account, DemandDeposit, Loan } from "../../data/accounts";
import { listed } from "../../deposits/data/deposit-details";
import { pick } from "../../server/records";

/** What lists tell of an account: more of it stands at its own address. Of deposits, the overview tells what they bear and grow to. */
export const inList = (account: Account) =>
  account.type === "TRD"
    ? { ...listed(account), ...pick(account, "interestRate", "maturityAmount", "installmentDetails") }
    : {
        ...pick(account, "id", "type", "status", "module", "partyId", "partyName", "accountNickname", "currencyCode", "branchCode"),
        ...pick(account, "holdingPattern", "nomineeRegistered", "availableBalance", "holdAmount"),
        ...(account.type === "LON"
          ? pick(account, "principalAmount", "outstandingAmount", "interestRate", "maturityDate")
          : pick(account, "ddaAccountType")),
        productDTO: productOf(account),
      };

const productOf = ({ productDTO }: Account) => {
  const { demandDepositProductFacilitiesDTO: facilities } = productDTO;
  return {
    ...pick(productDTO, "productId", "name"),
    ...(facilities && { demandDepositProductFacilitiesDTO: pick(facilities, "hasATMFacility") }),
  };
};

/** A loan in the lists of loans. Its own address tells what was lent, at which rate and as which product. */
export const loanInList = ({ productDTO: { productId }, ...loan }: Loan) => ({
  ...pick(loan, "id", "partyName", "accountNickname", "currencyCode", "branchCode", "module", "availableBalance"),
  ...pick(loan, "outstandingAmount", "maturityDate"),
  productDTO: { productId },
});

/** A current or savings account among those from which one is chosen for a transaction. */
export const toChoose = (account: DemandDeposit) => ({
  ...pick(account, "id", "partyId", "partyName", "accountNickname", "currencyCode", "branchCode", "module"),
  ...pick(account, "holdingPattern", "availableBalance", "holdAmount"),
  productDTO: productOf(account),
});

/** An agricultural loan, of which lists tell the least. */
export const agriculturalInList = (loan: Loan) => ({
  ...pick(loan, "id", "partyId", "partyName", "accountNickname", "currencyCode", "branchCode", "module", "availableBalance", "holdAmount"),
  productDTO: pick(loan.productDTO, "productId"),
});
