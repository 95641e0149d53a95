/*
 * Builds the interest certificate for loans, worded as interest collected.
 */
import { interestCertificateScreen } from "../interest-certificate";

export default interestCertificateScreen({ path: "loan", taskCode: "LN_I_IC" });
