import { childScreen } from "@/framework/screen";
import type { Nominee } from "@/records/nominees";
import { NomineeFields } from "../nominee-fields";

/** The fields for a nominee, which several screens contain. */
export default childScreen((nominee: Nominee) => <NomineeFields nominee={nominee} />);
