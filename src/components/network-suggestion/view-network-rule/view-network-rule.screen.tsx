/*
 * Offers the review of the network rule flow as a screen.
 */
import editNetworkRule from "../edit-network-rule/edit-network-rule.flow";

export default editNetworkRule.review;
