import { configuration } from "@/base-models/constants/constants";
import { bank } from "@/resources/bank";

/** The currency in which the bank keeps its books. */
export const localCurrency = (): string => (configuration.bankConfig?.localCurrency as string | undefined) || bank.currency;
