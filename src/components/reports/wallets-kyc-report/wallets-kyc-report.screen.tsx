/*
 * Builds the parameter screen of a report from the shared holder parameters, a choice of KYC
 * status and a duration.
 */
import { kycStatuses } from "../lists";
import { parameterScreen } from "../parameter-screen";
import { holder } from "../wallet-holder";

export default parameterScreen({ parameters: [...holder, { name: "kycStatus", options: kycStatuses }], duration: true });
