/*
 * Reuses the review that belongs to the flow for creating billers.
 */
import billerCreate from "../biller-create/biller-create.flow";

export default billerCreate.review;
