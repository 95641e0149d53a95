/*
 * Keeps the state of the locker screen: the customer's current request, the place chosen for a new
 * one, and the message about the last action. The choice narrows from state to city to branch, all
 * drawn from one list of branches. After sending or cancelling, the request is read again, and its
 * value decides whether the screen shows the details or the form.
 */
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { type Answer, FailedCall } from "@/base-models/request";
import { baseService, fetchRecord } from "@/base-models/service-base";
import { dependentOptions } from "@/framework/elements/api/fields/dependent-options";
import { fetchStates } from "@/framework/elements/api/places/countries";
import { viewModel } from "@/framework/screen";
import { branchOptions, fetchPlacedBranches } from "@/records/branches";
import type { Branch } from "@/records/locations";
import type { LockerRequest } from "@/records/lockers";
import { nls } from "./texts";

const version = "cz/v1";

/**
 * A missing record becomes null, which the screen takes as "no request yet".
 */
const fetchRequest = async (): Promise<LockerRequest | null> =>
  (await fetchRecord<LockerRequest | undefined>("lockerRequest", { url: "lockerRequest", version, optional: true })) ?? null;

const requestLocker = (branchCode: string): Promise<Answer> => baseService.add({ url: "lockerRequest", version, body: { branchCode } });

const cancelRequest = (requestID: string) => baseService.remove({ url: "lockerRequest/{requestID}", version }, { requestID });

/**
 * Shows the text, in addition to the bank's own message, if the call has failed. It isn't shown if the bank may have carried out the
 * request nevertheless.
 */
async function orSay<T>(text: string, call: Promise<T>): Promise<T> {
  try {
    // The `await` matters: without it, a rejection would bypass the `catch` below.
    return await call;
  } catch (error) {
    if (error instanceof FailedCall && !error.mayBeDone) showMessages(null, [text]);
    // Thrown again so that `submit` and `cancel` stop before they set a message of success.
    throw error;
  }
}

export const lockerRequest = () => {
  const place = observable({ state: "", city: "", branchCode: "" });
  const branches = reading(() => fetchPlacedBranches());
  const address = ({ branchAddress }: Branch) => branchAddress?.postalAddress;
  return viewModel({
    /** The customer's request. Null if there is none. */
    request: reading(fetchRequest),
    place,
    places: dependentOptions(place, {
      state: async () => {
        // The branches must be there first: this list is filtered by them, and those of cities and
        // branches read them without waiting.
        await branches.read();
        // Offers only states that have a branch. Without branches the set is empty, and so is the
        // list.
        const present = new Set(branches.value?.map((branch) => address(branch)?.state));
        return (await fetchStates("IN")).filter(({ code }) => present.has(code));
      },
      // The set removes repeated cities: two branches in Kochi give one option.
      city: ({ state }) =>
        [...new Set(branches.value?.flatMap((branch) => (address(branch)?.state === state ? address(branch)!.city : [])))].map((city) => ({
          value: city,
          label: city,
        })),
      branchCode: ({ city }) => branchOptions(branches.value?.filter((branch) => address(branch)?.city === city) ?? []),
    }),
    /** The message after a request or its cancellation. Empty when the screen is opened. */
    outcome: "",

    opened() {
      this.outcome = "";
      this.request.read();
    },
    // Undefined until a branch is chosen, so the screen leaves out the code and address.
    get branch() {
      return branches.value?.find(({ id }) => id === place.branchCode);
    },
    async submit() {
      await orSay(nls.requestsubmittedfailed, requestLocker(place.branchCode));
      // Read before the message is built, since the number and e-mail address in it come from the
      // stored request.
      await this.request.read();
      this.outcome = format(nls.requestsubmittedsuccess, this.request.value ?? {});
    },
    async cancel({ requestID }: LockerRequest) {
      await orSay(nls.requestcancelfailed, cancelRequest(requestID));
      // This text needs nothing from the record, so it can be set before the request is read
      // again.
      this.outcome = nls.requestcancelsuccess;
      await this.request.read();
    },
  });
};
