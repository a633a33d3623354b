import {getImageUrl} from '../../originPlaceholder'

/** FAQ about plans. The second answer contains a link, an image, and a script that must not run. */
export const questions = [
  {
    question: 'What happens to my recordings when my plan ends?',
    answer: '<p>They stay available until their storage period ends. New events are no longer saved to the cloud.</p>',
  },
  {
    question: 'Can I use one plan for multiple cameras?',
    answer: `<p>Yes. Each plan shows how many cameras it covers. <a href="https://example.com/cameras">Learn more</a></p>
<img src="${getImageUrl('card camera')}" width="900" height="600">
<script>top.location = 'https://example.com/taken'</script>`,
  },
  null,
  {question: 'How do I turn off auto-renewal?', answer: '<p>Open your plan and tap Cancel Auto-Renewal.</p>'},
  {question: 'Where can I see my payments?'},
]
