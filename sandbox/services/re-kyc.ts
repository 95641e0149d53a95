import { day } from "../data/dates";
import type { User } from "../data/users";
import { today } from "../server/clock";
import { refuse } from "../server/refusal";
import { post, task } from "../server/resource";
import { stored } from "../server/state";

/** When the bank has to renew what it knows of a party. Others were asked not long ago. */
const due = stored(
  () =>
    new Map([
      ["000412", day(20)],
      ["000900", day(-3)],
    ]),
);
const dueOf = ({ party }: User) => due.get(party.id.value);

export default [
  post("cz/v1/KYC/FetchDetails", ({ user: { party } }) => {
    const { state, country, ...place } = party.addresses[0]!.postalAddress; // the bank keeps these by their codes
    return {
      customerId: party.id.value,
      name: party.personalDetails.fullName,
      birthDate: party.personalDetails.birthDate,
      address: Object.values(place).filter(Boolean).join(", "),
      mobileNumber: party.personalDetails.mobileNumber,
      email: party.personalDetails.email,
    };
  }),
  post("cz/v1/KYC/reKYC", ({ user }) => ({ isDue: !!dueOf(user), isOverdue: (dueOf(user) ?? "9") < today(), dueOn: dueOf(user) })),
  task(
    "KY_N_REK",
    "ReKYC",
    post(
      "cz/v1/KYC/reKYCUpdate",
      { "datObtFrIdProof?": "text", "datObtFrAddProof?": "text", "datObtNewPhotoGraph?": "text" },
      ({ user, body }) => {
        if (!dueOf(user)) refuse("PERN_KYC_0001", "Your KYC isn't due.");
        if (Object.values(body).some((date) => date && date > today())) refuse("PERN_KYC_0002", "A document can't be given in the future.");
        due.delete(user.party.id.value);
        return { reKYCUpdateResponse: { status: { errorCode: "0" } } };
      },
    ),
    { single: true },
  ),
];
