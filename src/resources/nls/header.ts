/*
 * Supplies the page header's texts: the user's name, the last login, the menus and buttons, and
 * the notice on leaving a page with unsaved entries.
 */
import { bundle } from "@/resources/bundle";

/**
 * lastLoginBranch needs a branch code besides the date, while lastLogin needs the date alone. The
 * helpDesk texts are for someone who is logged in on behalf of another user: the names in them are
 * that user's, and endHelpDesk leads back to one's own screens.
 */
export const nls = bundle("header", {
  welcomeRetail: "{firstName} {lastName}",
  lastLogin: "Last login {lastLoginDate}",
  lastLoginBranch: "Last login {lastLoginDate}, Branch Code:{branchCode}",
  openProfileLauncher: "Options Menu",
  openProfileLauncherTitle: "Click to open options menu",
  leaveVisit: { title: "Leave This Page", text: "Anything you haven't saved will be lost." },
  topProfile: {
    labels: {
      logout: "Logout",
      login: "Login",
      logoutTitle: "Click to Logout",
      mailbox: "Mailbox",
      logo_title: "Go to Dashboard",
      logo_login_title: "Go to Login",
      back_title: "Click to Go Back",
      back_alt: "Back",
      toggleInner: "Toggle Menu",
      openMail: "Open Mails",
      notifications: "Click here for notifications",
      search: "Search",
      helpDeskheading: "You are logged on behalf of {firstName} {lastName}",
      helpDeskUserName: "({userName})",
      endHelpDesk: "Back to My Own Screens",
    },
  },
});
