/*
 * Builds the interest certificate for deposits, with a choice of type.
 */
import { interestCertificateScreen } from "../interest-certificate";

export default interestCertificateScreen({ path: "deposit", taskCode: "TD_I_IC" });
