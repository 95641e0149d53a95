/*
 * Chooses the services that are offered for an account, from fixed groups for statements, cheques
 * and cards. The groups keep this order, and each service gets the account's id as its parameter.
 */
import {
  IconAdjustmentsHorizontal,
  IconBook2,
  IconCreditCard,
  IconCreditCardOff,
  IconFileSearch,
  IconFileX,
  IconKey,
  IconListDetails,
  IconReceipt,
} from "@tabler/icons-react";
import type { Service } from "@/framework/elements/api/links/services";
import { nls as activity } from "@/resources/nls/account-activity";
import type { AccountDetails } from "./model";
import { nls } from "./texts";

const { buttons } = nls;

const statement = [
  { name: "demand-deposit-transactions", label: buttons.statement, Icon: IconReceipt },
  { name: "account-activity", label: activity.miniStatement, Icon: IconListDetails },
];
const cheques = [
  { name: "cheque-book-request", label: buttons.chequeRequest, Icon: IconBook2 },
  { name: "cheque-status-inquiry", label: buttons.status, Icon: IconFileSearch },
  { name: "cheque-stop-unblock", label: buttons.stopRequest, Icon: IconFileX },
];
const cards = [
  { name: "debit-card-list", label: buttons.debitCards, Icon: IconCreditCard },
  { name: "debit-card-instant-pin", label: buttons.pinRequest, Icon: IconKey },
  { name: "debit-card-atmposlimit", label: buttons.limits, Icon: IconAdjustmentsHorizontal },
  { name: "debit-card", label: buttons.blockCards, Icon: IconCreditCardOff },
];

/** Returns the services for an account. A closed one only has its statements. */
export function servicesOf({ id, status, productDTO }: AccountDetails): Service[] {
  // Only a missing flag defaults to true, so an explicit `false` hides its group. An open account
  // without product data gets 2 + 3 + 4 = 9 services, one with `hasChequeBookFacility: false` gets
  // 2 + 4 = 6, and a closed one gets 2.
  const { hasChequeBookFacility = true, hasATMFacility = true } = productDTO?.demandDepositProductFacilitiesDTO ?? {};
  const open = status !== "CLOSED";
  const services = [...statement, ...(open && hasChequeBookFacility ? cheques : []), ...(open && hasATMFacility ? cards : [])];
  // Copies each entry, as the groups above are shared by all accounts and must not keep one
  // account's id.
  return services.map((service) => ({ ...service, params: { id } }));
}
