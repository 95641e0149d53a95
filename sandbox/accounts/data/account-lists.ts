import type { Account, DemandDeposit, Loan } from "../../data/accounts";
import { listed } from "../../deposits/data/deposit-details";
import { pick } from "../../server/records";

/**
 * An account as lists return it. Its own address returns more. The overview also needs the interest rate and maturity amount of deposits.
 */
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

/** A loan as lists of loans return it. Only its own address returns the amount lent, the interest rate and the product's name. */
export const loanInList = ({ productDTO: { productId }, ...loan }: Loan) => ({
  ...pick(loan, "id", "partyName", "accountNickname", "currencyCode", "branchCode", "module", "availableBalance"),
  ...pick(loan, "outstandingAmount", "maturityDate"),
  productDTO: { productId },
});

/** A current or savings account as returned in lists from which users choose one for a transaction. */
export const toChoose = (account: DemandDeposit) => ({
  ...pick(account, "id", "partyId", "partyName", "accountNickname", "currencyCode", "branchCode", "module"),
  ...pick(account, "holdingPattern", "availableBalance", "holdAmount"),
  productDTO: productOf(account),
});

/** An agricultural loan as lists return it. Unlike other loans, it has no outstanding amount and no maturity date there. */
export const agriculturalInList = (loan: Loan) => ({
  ...pick(loan, "id", "partyId", "partyName", "accountNickname", "currencyCode", "branchCode", "module", "availableBalance", "holdAmount"),
  productDTO: pick(loan.productDTO, "productId"),
});
