/*
 * Answers the app's side services, mostly with fixed replies: reports are accepted without a look
 * at their content, and the list of prompts is empty. The connect widget alone depends on the
 * request, as it looks up an article to decide whether to offer a card.
 */
import { route } from '../http.mjs';

const accepted = () => ({ success: true });

/** Services that take reports, and services with little to say. */
export const miscRoutes = [
  route('POST', '/track/track', accepted),
  route('GET', '/piwik/piwik.php', accepted),
  route('POST', '/piwik/piwik.php', accepted),
  route('POST', '/support/requests.json', () => ({ request: { id: 1, status: 'new' } })),
  route('GET', '/prompt/messages', () => ({ messages: [] })),
  route('GET', '/connect-widget/cards/key/:key/type/:type', ({ params, origin, world }) => {
    // An unknown key and an id that 5 does not divide both get { data: null } rather than a 404:
    // id 40 would have a card, 41 none. The type in the path is not read.
    const article = world.articlesById.get(params.key);
    // Few articles lead on to a service.
    if (!article || article.articleId % 5 !== 0) return { data: null };
    const image = `${origin}/images/photo/${article.source.story.scene}/62001-400x400.svg`;
    return {
      data: {
        serviceName: 'editor',
        destinations: [
          {
            id: 1,
            title: '撲飛：本周末好去處門票一覽',
            description: '展覽、市集、音樂會，一頁睇晒。',
            image,
            serviceIcon: `${origin}/images/icon/ticket.svg`,
            serviceName: '撲飛',
            serviceColor: '#0033e8',
            buttonText: '立即查看',
            url: `${origin}/web/events`,
            isPopUp: false,
          },
        ],
      },
    };
  }),
];
