import { enumeration } from "@/base-models/calls/enumeration";
import { readForEntry } from "@/base-models/calls/read-for-entry";
import { FailedCall } from "@/base-models/request";
import { type Bank, type BankNetwork, type BankPlace, fetchBank } from "@/records/banks";
import { nls } from "@/resources/nls/bank-lookup";
import type { Option } from "../display/options";
import { type BindingProps, fieldValue } from "../fields/field-state";

interface Network {
  /** Name of the network's codes. */
  label: string;
  search: string;
  countries?: () => Promise<readonly Option[]>;
}

const inCountries = () => enumeration("country");
const abroad = () => enumeration("intCountry", "cz/v1");

export const bankNetworks: Record<BankNetwork, Network> = {
  IFSC: { label: nls.ifscCode, search: nls.searchIfsc },
  SWIFT: { label: nls.swiftCode, search: nls.searchSwift, countries: abroad },
  BIC: { label: nls.bicCode, search: nls.searchBic, countries: abroad },
  NCC: { label: nls.ncc, search: nls.searchNCC, countries: inCountries },
  SORT: { label: nls.sortCode, search: nls.searchSort, countries: inCountries },
};

/**
 * Looks up the bank of an entered code, and stores it together with its complete code. If the user has changed the code in the meantime,
 * nothing is stored.
 */
export async function settleBank(place: BankPlace, code: BindingProps<string>, bank: BindingProps<Bank | null>): Promise<void> {
  const entered = fieldValue(code);
  if (!entered?.trim() || fieldValue(bank)?.code === entered) return;
  await readForEntry(
    () => fieldValue(code),
    () => fetchBank(place, entered.trim().toUpperCase()),
    (found) => {
      bank.onChange(found);
      code.onChange(found.code); // it may be longer than what was typed
    },
  );
}

/** Looks up the bank of a code. Returns an error if no bank has this code, otherwise an empty text. */
export async function verifyCode(
  place: BankPlace,
  code: BindingProps<string>,
  bank: BindingProps<Bank | null>,
  unknown: string = nls.invalidCode,
): Promise<string> {
  try {
    await settleBank(place, code, bank);
    return "";
  } catch (error) {
    if (error instanceof FailedCall && error.status >= 400 && error.status < 500) return unknown;
    throw error;
  }
}
