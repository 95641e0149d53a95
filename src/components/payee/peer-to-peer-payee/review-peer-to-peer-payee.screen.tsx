import { payeeReview } from "../payee-review";
import { peerToPeerRows } from "../payee-rows";
import { nls } from "./texts";

export default payeeReview("PEERTOPEER", peerToPeerRows, nls);
