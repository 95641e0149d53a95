import { observable, runInAction } from "mobx";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { fetchStates } from "./countries";

/** The bank's names for states, by country and code. They are read when the first state of a country is shown. */
const names = observable.map<string, ReadonlyMap<string, string>>({}, { deep: false });
const reads = new Map<string, Promise<void>>();

async function read(country: string): Promise<void> {
  const states = await fetchStates(country, { showMessage: false, selfLoader: true });
  runInAction(() => names.set(country, new Map(states.map(({ code, description }) => [code, description]))));
}

/** Reads the names of a country's states. Wait for this before showing them, or their codes appear first. */
export function statesOf(country = ""): Promise<void> {
  if (!/^[A-Z]{2}$/.test(country)) return Promise.resolve();
  const earlier = reads.get(country);
  if (earlier) return earlier;
  const latest = unlessFailed(() => read(country)); // without names, the codes are shown
  reads.set(country, latest);
  latest.then(() => names.has(country) || reads.delete(country)); // after a failure the next page that needs it tries again
  return latest;
}

/**
 * Returns a state's name if the bank has returned only its code. The code itself is returned until the names have been read, and if there
 * is none for it.
 */
export function stateName(state: string, country: string): string {
  if (!/^[A-Z\d]{2,3}$/.test(state) || !/^[A-Z]{2}$/.test(country)) return state;
  statesOf(country);
  return names.get(country)?.get(state) ?? state;
}
