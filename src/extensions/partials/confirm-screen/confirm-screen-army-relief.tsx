import { nls } from "@/extensions/components/relief-fund/relief-fund.texts";

/** Explains that the receipt comes by post. */
export default () => <p>{nls.note}</p>;
