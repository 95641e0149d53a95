/*
 * Texts for changing the user ID. The userAliasDuplicate text needs two suggested IDs for its
 * placeholders, so userAliasTaken covers answers with fewer.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("extensions/profile", {
  userId: "User ID",
  newUserId: "New User ID",
  userIdPolicy: {
    successive: "The user ID has too many successive characters, such as abc or 123.",
    repetitions: "The user ID has the same character too many times in a row.",
  },
  userAliasDuplicate: "This user ID is taken. You could have {firstAlias} or {secondAlias}.",
  userAliasTaken: "This user ID is taken. Please choose another one.",
  changed: "Your user ID is now {userId}. Please log in with it.",
});
