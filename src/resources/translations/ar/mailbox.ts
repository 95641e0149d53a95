/**
 * Labels the small mailbox in Arabic; tab names carry their unread count in fixed brackets, so 3
 * mails read "الرسائل (3)" and zero still shows as (0).
 */
export const translations = () => ({
  "bank-mini-mailbox": {
    mailbox: {
      navBarDescription: "صندوق البريد المصغّر",
      viewAll: "عرض الكل",
      mailTab: "الرسائل ({mailUnreadCount})",
      alertTab: "التنبيهات ({alertUnreadCount})",
      alerts: "التنبيهات",
      mails: "الرسائل",
      noData: "لا توجد إشعارات جديدة",
      subData: "تحقق من هذا القسم لمعرفة الإشعارات الجديدة",
    },
  },
});
