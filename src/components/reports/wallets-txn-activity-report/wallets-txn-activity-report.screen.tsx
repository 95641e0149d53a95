/*
 * Builds the parameter screen of a report from the shared holder parameters, a choice of
 * transaction type and a duration.
 */
import { transactionTypes } from "../lists";
import { parameterScreen } from "../parameter-screen";
import { holder } from "../wallet-holder";

export default parameterScreen({ parameters: [...holder, { name: "transactionType", options: transactionTypes }], duration: true });
