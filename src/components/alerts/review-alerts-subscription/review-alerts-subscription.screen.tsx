/*
 * Offers the review step of the alerts choice as a screen.
 */
import choice from "../alerts-subscription/alerts-choice.flow";

export default choice.review;
