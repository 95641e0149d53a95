/*
 * Handles requests for a locker, with at most one open request for each party. Requests are kept
 * with the party's id, and each route finds the user's request through it. Users of the same party
 * therefore share one request, and cancelling it makes room for another.
 */
import type { LockerRequest } from "@/records/lockers";
import { branches } from "../data/branches";
import type { User } from "../data/users";
import { now } from "../server/clock";
import { digits } from "../server/digits";
import { discard, findOrRefuse } from "../server/records";
import { refuse } from "../server/refusal";
import { get, post, remove } from "../server/resource";
import { stored } from "../server/state";

const requests = stored((): (LockerRequest & { partyId: string })[] => []);
const requestOf = ({ party }: User) => requests.find(({ partyId }) => partyId === party.id.value);

export default [
  get("cz/v1/lockerRequest", ({ user }) => ({ lockerRequest: requestOf(user) })),
  post("cz/v1/lockerRequest", { branchCode: "text" }, ({ user, body: { branchCode } }) => {
    if (requestOf(user)) refuse("PERN_LCK_0001", "You have already requested a locker.");
    // An unknown branch is refused here, before anything is stored.
    const { branchName } = findOrRefuse(branches, branchCode);
    const request = {
      partyId: user.party.id.value,
      requestID: `L${digits(8)}`,
      branchCode,
      branchName,
      dateOfRequest: now().toISOString(),
      roEmailID: `branch.${branchCode}@example.com`,
    };
    requests.push(request);
    return request;
  }),
  remove("cz/v1/lockerRequest/{requestID}", ({ user, requestID }) => {
    // Without a request, the left side is undefined and differs from the id, so this one test
    // covers both a missing request and someone else's.
    if (requestOf(user)?.requestID !== requestID) refuse("PERN_LCK_0002", "This isn't a request of yours.", 404);
    discard(requests, requestID, "requestID");
  }),
];
