import { nls } from "@/extensions/components/relief-fund/relief-fund.texts";

/** The receipt comes by post. */
export default () => <p>{nls.note}</p>;
