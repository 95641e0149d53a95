import { nls as reviewed } from "@/resources/nls/looked-through";
import { payeeReview } from "../payee-review";
import { peerToPeerRows } from "../payee-rows";
import { nls } from "./texts";

export default payeeReview("PEERTOPEER", peerToPeerRows, { ...nls, confirm: reviewed.confirm });
