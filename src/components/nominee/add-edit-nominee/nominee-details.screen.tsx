import { childScreen } from "@/framework/screen";
import type { Nominee } from "@/records/nominees";
import { NomineeFields } from "../nominee-fields";

/** The fields of a nominee, for the screens that ask for one. */
export default childScreen((nominee: Nominee) => <NomineeFields nominee={nominee} />);
