/*
 * Builds the sample branches and ATMs that the bank can show on a map or in a list. Branches take
 * their name and address from the shared branch data and the rest from facts, with common opening
 * hours as the default. ATMs are written out in full through atm.
 */
import type { BankLocation } from "@/records/locations";
import { branches } from "../../data/branches";
import { stored } from "../../server/state";

/** A branch or ATM of the bank. */
export interface BankPlace
  extends Required<Pick<BankLocation, "id" | "type" | "name" | "workDays" | "workTimings" | "additionalDetails">>,
    Partial<Pick<BankLocation, "bankCode" | "version">> {
  /**
   * Always has a second line, which is empty if there is nothing to put there.
   */
  postalAddress: { line1: string; line2: string; line3?: string; city: string; country: string };
  geoCoordinate: { latitude: string; longitude: string };
  /** Codes of the services that it offers. */
  services: string[];
  /**
   * May be empty, as it is for the ATMs.
   */
  phones: string[];
}

/**
 * Names of the services by type of place. The codes in a place's services are keys of the group
 * for its type, so a new code has to be added here too.
 */
export const placeServices = {
  ATM: { CASH: "Cash Withdrawal", DEPOSIT: "Cash Deposit", STATEMENT: "Mini Statement", PIN: "Change of PIN" },
  BRANCH: { ACCOUNTS: "Accounts", LOANS: "Loans", LOCKERS: "Lockers", FOREX: "Foreign Exchange" },
};

const weekdays = ["Monday", "Tuesday", "Wednesday", "Thursday", "Friday"];

/**
 * Fills in what the ATMs have in common: the country, an empty second address line, and no phones,
 * working days, hours or further details.
 */
const atm = (
  id: string,
  name: string,
  line1: string,
  city: string,
  latitude: string,
  longitude: string,
  services: string[],
): BankPlace => ({
  id,
  type: "ATM",
  name,
  postalAddress: { line1, line2: "", city, country: "IN" },
  geoCoordinate: { latitude, longitude },
  services,
  phones: [],
  workDays: [],
  workTimings: [],
  additionalDetails: [],
});

/**
 * The first three have no default when places is built, so each branch must state them. Anything
 * else given here replaces the default.
 */
type BranchFacts = Pick<BankPlace, "geoCoordinate" | "services" | "phones"> & Partial<BankPlace>;

/** Details of the sample branches. They cover special cases: a single phone or none, a lunch break, and no regular opening hours. */
const facts: Record<string, BranchFacts> = {
  "1001": {
    geoCoordinate: { latitude: "18.5286", longitude: "73.8742" },
    services: ["ACCOUNTS", "LOANS", "LOCKERS", "FOREX"],
    phones: ["02000001001", "02000001002"],
    workTimings: ["09:30-13:30", "14:30-17:00"],
    additionalDetails: ["The entrance in Mill Lane has no steps."],
  },
  "1002": {
    geoCoordinate: { latitude: "9.9658", longitude: "76.2421" },
    services: ["ACCOUNTS", "FOREX"],
    phones: ["04840001001"],
  },
  "1003": { geoCoordinate: { latitude: "11.0168", longitude: "76.9558" }, services: ["ACCOUNTS", "LOANS"], phones: [] },
  "1004": {
    geoCoordinate: { latitude: "18.9340", longitude: "72.8360" },
    services: ["ACCOUNTS", "LOANS", "LOCKERS", "FOREX"],
    phones: ["02200001001"],
  },
  "1005": {
    geoCoordinate: { latitude: "28.6328", longitude: "77.2197" },
    services: ["ACCOUNTS", "LOANS"],
    phones: ["01100001001"],
    workTimings: ["By appointment"],
  },
};

/**
 * A branch without an entry in facts is left out. The facts are spread last so that they win over
 * the defaults: 1001 is open 09:30-13:30 and 14:30-17:00, while 1003 keeps 09:30-16:30. The bank
 * code is made from the id, so 1001 gets BRIM0001001.
 */
export const places = stored((): BankPlace[] => [
  ...branches
    .filter(({ id }) => facts[id])
    .map(
      ({ id, branchName, branchAddress: { postalAddress } }): BankPlace => ({
        id,
        type: "BRANCH",
        name: branchName,
        bankCode: `BRIM000${id}`,
        postalAddress: {
          line1: postalAddress.line1,
          line2: postalAddress.line2 ?? "",
          city: postalAddress.city,
          country: postalAddress.country,
        },
        workDays: weekdays,
        workTimings: ["09:30-16:30"],
        additionalDetails: [],
        ...facts[id]!,
      }),
    ),
  atm("A101", "Station Road ATM", "12 Station Road", "Pune", "18.5290", "73.8745", ["CASH", "DEPOSIT", "STATEMENT", "PIN"]),
  atm("A102", "Camp ATM", "5 Main Street, Camp", "Pune", "18.5130", "73.8790", ["CASH", "STATEMENT"]),
  atm("A103", "Deccan ATM", "88 River Road, Deccan", "Pune", "18.5160", "73.8410", ["CASH"]),
  atm("A104", "Airport Arrivals ATM", "Airport Road", "Pune", "18.5793", "73.9089", ["CASH", "PIN"]),
  atm("A201", "Harbour ATM", "3 Harbour Street", "Kochi", "9.9660", "76.2425", ["CASH", "STATEMENT"]),
  atm("A401", "Fort ATM", "1 Fort Road", "Mumbai", "18.9342", "72.8361", ["CASH", "DEPOSIT"]),
]);
