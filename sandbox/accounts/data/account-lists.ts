import type { Account, DemandDeposit, Loan } from "../../data/accounts";
import { listed } from "../../deposits/data/deposit-details";
import { told } from "../../server/records";

/** What lists tell of an account: more of it stands at its own address. Of deposits, the overview tells what they bear and grow to. */
export const inList = (account: Account) =>
  account.type === "TRD"
    ? { ...listed(account), ...told(account, "interestRate", "maturityAmount", "installmentDetails") }
    : {
        ...told(account, "id", "type", "status", "module", "partyId", "partyName", "accountNickname", "currencyCode", "branchCode"),
        ...told(account, "holdingPattern", "nomineeRegistered", "availableBalance", "holdAmount"),
        ...(account.type === "LON"
          ? told(account, "principalAmount", "outstandingAmount", "interestRate", "maturityDate")
          : told(account, "ddaAccountType")),
        productDTO: productOf(account),
      };

const productOf = ({ productDTO }: Account) => {
  const { demandDepositProductFacilitiesDTO: facilities } = productDTO;
  return {
    ...told(productDTO, "productId", "name"),
    ...(facilities && { demandDepositProductFacilitiesDTO: told(facilities, "hasATMFacility") }),
  };
};

/** A loan in the lists of loans. Its own address tells what was lent, at which rate and as which product. */
export const loanInList = ({ productDTO: { productId }, ...loan }: Loan) => ({
  ...told(loan, "id", "partyName", "accountNickname", "currencyCode", "branchCode", "module", "availableBalance"),
  ...told(loan, "outstandingAmount", "maturityDate"),
  productDTO: { productId },
});

/** A current or savings account among those from which one is chosen for a transaction. */
export const toChoose = (account: DemandDeposit) => ({
  ...told(account, "id", "partyId", "partyName", "accountNickname", "currencyCode", "branchCode", "module"),
  ...told(account, "holdingPattern", "availableBalance", "holdAmount"),
  productDTO: productOf(account),
});

/** An agricultural loan, of which lists tell the least. */
export const agriculturalInList = (loan: Loan) => ({
  ...told(loan, "id", "partyId", "partyName", "accountNickname", "currencyCode", "branchCode", "module", "availableBalance", "holdAmount"),
  productDTO: told(loan.productDTO, "productId"),
});
