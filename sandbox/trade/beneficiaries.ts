import { one } from "../server/records";
import { by, get } from "../server/resource";
import { beneficiariesFor, type KeptBeneficiary } from "./data/beneficiaries";

const shown = ({ userName, companyId, ...beneficiary }: KeptBeneficiary) => beneficiary;

export default by(
  ["CORP"],
  [
    get("beneficiaries", ({ user }) => ({ beneficiaryDTOs: beneficiariesFor(user).map(shown) })),
    get("beneficiaries/{beneficiaryId}", ({ user, beneficiaryId }) => ({
      beneficiaryDTO: shown(one(beneficiariesFor(user), beneficiaryId)),
    })),
  ],
);
