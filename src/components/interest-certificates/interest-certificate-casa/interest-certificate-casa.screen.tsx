/*
 * Builds the interest certificate for accounts under the `demandDeposit` path.
 */
import { interestCertificateScreen } from "../interest-certificate";

export default interestCertificateScreen({ path: "demandDeposit", taskCode: "CH_I_IC" });
