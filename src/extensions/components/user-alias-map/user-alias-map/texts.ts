import { bundle } from "@/resources/bundle";

export const nls = bundle("user-alias-map", {
  userAliasMap: {
    messages: { enterDetails: "To Check your User Name Mapping, please enter the current User Alias." },
    details: { codeNotReceived: "Didn't get the code", userId: "User Name", alias: "User Alias" },
    header: {
      signUpLabel: "Sign Up",
      success: "Successful",
      userAliasMapHeading: "User Alias Map",
      userAliasMapSearchData: "Search Results",
    },
  },
});
