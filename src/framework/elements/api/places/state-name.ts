import { observable, runInAction } from "mobx";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { fetchStates } from "./countries";

/** What the bank calls a country's states, by their codes. It is asked when the first of them is shown. */
const names = observable.map<string, ReadonlyMap<string, string>>({}, { deep: false });
const reads = new Map<string, Promise<void>>();

async function read(country: string): Promise<void> {
  const states = await fetchStates(country, { showMessage: false, selfLoader: true });
  runInAction(() => names.set(country, new Map(states.map(({ code, description }) => [code, description]))));
}

/** For what waits until it can name a country's states, so that it doesn't show their codes first. */
export function statesOf(country = ""): Promise<void> {
  if (!/^[A-Z]{2}$/.test(country)) return Promise.resolve();
  const earlier = reads.get(country);
  if (earlier) return earlier;
  const latest = unlessFailed(() => read(country)); // the code tells it, too
  reads.set(country, latest);
  latest.then(() => names.has(country) || reads.delete(country)); // after a failure the next page that needs it tries again
  return latest;
}

/** A state's name where the bank tells only its code. */
export function stateName(state: string, country: string): string {
  if (!/^[A-Z\d]{2,3}$/.test(state) || !/^[A-Z]{2}$/.test(country)) return state;
  statesOf(country);
  return names.get(country)?.get(state) ?? state;
}
